using Zephra.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

public static class ColorLayerExtensions
{
    /// <summary>Converts the colours of an item to the layers that a colour picker shows.</summary>
    public static ColorLayerModel[] ToColorLayers(this IContentWithColors content) => ToColorLayers(content.Colors, content.DefaultColors);

    public static ColorLayerModel[] ToColorLayers(IReadOnlyList<Color> colors, IReadOnlyList<Color> defaultColors) =>
        [.. colors.Select((color, layer) => new ColorLayerModel(layer, color, layer < defaultColors.Count ? defaultColors[layer] : color))];
}
