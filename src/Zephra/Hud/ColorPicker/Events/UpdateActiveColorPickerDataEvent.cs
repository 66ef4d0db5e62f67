using Zephra.Avatars;
using Zephra.UI;

namespace Zephra.Hud;

/// <summary>Switches the open colour picker to another thing.</summary>
public sealed class UpdateActiveColorPickerDataEvent(ColorPalette[] colorPalette, ColorLayerModel[] colorLayers) : EventBase
{
    public ColorPalette[] ColorPalette { get; } = colorPalette;

    public ColorLayerModel[] ColorLayers { get; } = colorLayers;
}
