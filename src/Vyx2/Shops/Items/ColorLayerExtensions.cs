using Zephra.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

public static class ColorLayerExtensions
{
    /// <summary>Converts the colours of an item to the layers that a colour picker shows.</summary>
    public static ColorLayerModel[] ToColorLayers(this IContentWithColors content) =>
        [.. content.Colors.Select((color, layer) => new ColorLayerModel(layer, color, layer < content.DefaultColors.Count ? content.DefaultColors[layer] : color))];
}
