using Engine.Drawing;

namespace Vyx2.Assets;

/// <summary>Chooses how the picture of a thing is coloured; its shape says what it holds.</summary>
public static class TextureUtilities
{
    private const int GradientWidth = 64;

    public static Material GetColourableMaterial(Texture texture) => new(texture switch
    {
        _ when texture.Height == 4 * texture.Width => "VYX/ColourableTexture",
        _ when texture.Height == 3 * texture.Width => "VYX/ColourableTextureOLD",
        { Width: GradientWidth } => "VYX/GradientColourableTexture",
        _ => Material.Plain,
    });

    /// <summary>For things that stand in the world.</summary>
    public static Material GetColourableMaterial3D(Texture texture) =>
        new(texture.Height == 4 * texture.Width ? "VYX/ColourableUnlitTexture" : Material.Plain);
}
