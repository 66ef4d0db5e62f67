namespace Engine.Drawing;

/// <summary>
/// How a texture holds a picture that can be coloured. It is a column of square cells, from the top: the picture, with
/// what can be coloured in light greys; a cell whose red, green and blue say where colours 1, 2 and 3 go; one whose red
/// and green say the same of colours 4 and 5; and, if there is a fourth, details that lie over all of it in their own
/// colours. Black and transparent parts of the two middle cells stay as they are. A gradient is a single cell whose red,
/// green and blue are shares of colours 1, 2 and 3.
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
