namespace Engine.Drawing;

/// <summary>
/// Describes how a texture contains a picture whose colours can be changed. The texture is a column of square cells. The
/// first, at the top, is the picture, with its colourable parts in light grey. The red, green and blue of the second cell
/// tell where colours 1, 2 and 3 apply; the red and green of the third tell the same for colours 4 and 5. An optional fourth
/// cell contains details that cover everything in their own colours. Parts that are black or transparent in the second and
/// third cell do not change. A gradient is a single cell whose red, green and blue are the shares of colours 1, 2 and 3.
/// </summary>
internal sealed record ColourableLayout(int Cells)
{
    public bool IsGradient => Cells == 1;

    public bool Fits(Texture texture) => IsGradient || texture.Height == texture.Width * Cells;
}

internal static class ColourableLayouts
{
    private static readonly ColourableLayout Full = new(4);

    public static readonly (string Shader, ColourableLayout Layout)[] ByShader =
    [
        ("VYX/ColourableTexture", Full),
        ("VYX/ColourableUnlitTexture", Full),
        ("VYX/ColourableTextureOLD", new ColourableLayout(3)),
        ("VYX/GradientColourableTexture", new ColourableLayout(1)),
    ];

    public static readonly string[] Colors = ["_Color1", "_Color2", "_Color3", "_Color4", "_Color5"];

    public static readonly string[] Properties = [Shaders.MainTexture, "_UseMaskUI", .. Colors];
}
