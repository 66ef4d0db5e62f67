using Engine.Drawing;

namespace Vyx2.Assets;

/// <summary>Chooses the material with which an item's picture is coloured. The picture's proportions tell how its colour areas are stored.</summary>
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

    /// <summary>Returns the material for items that stand in the scene.</summary>
    public static Material GetColourableMaterial3D(Texture texture) =>
        new(texture.Height == 4 * texture.Width ? "VYX/ColourableUnlitTexture" : Material.Plain);
}
