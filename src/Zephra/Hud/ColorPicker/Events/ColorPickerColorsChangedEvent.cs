namespace Zephra.Hud;

public sealed class ColorPickerColorsChangedEvent(Color[] colors) : EventBase
{
    /// <summary>The colours of all layers, in the order of the layers.</summary>
    public Color[] Colors { get; } = colors;
}
