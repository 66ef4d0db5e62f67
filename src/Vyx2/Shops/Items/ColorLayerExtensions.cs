using Zephra.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

public static class ColorLayerExtensions
{
    /// <summary>What a colour picker needs to show the colours of a thing.</summary>
    public static ColorLayerModel[] ToColorLayers(this IContentWithColors content) =>
        [.. content.Colors.Select((color, layer) => new ColorLayerModel(layer, color, layer < content.DefaultColors.Count ? content.DefaultColors[layer] : color))];
}
