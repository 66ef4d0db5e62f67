using Zephra.Avatars;
using Zephra.UI;

namespace Zephra.Hud;

/// <summary>Lets the open picker colour another thing.</summary>
public sealed class UpdateActiveColorPickerDataEvent(ColorPalette[] colorPalette, ColorLayerModel[] colorLayers) : EventBase
{
    public ColorPalette[] ColorPalette { get; } = colorPalette;

    public ColorLayerModel[] ColorLayers { get; } = colorLayers;
}
