namespace Zephra.Hud;

public sealed class ColorPickerColorsChangedEvent(Color[] colors) : EventBase
{
    /// <summary>Those of all layers, in their order.</summary>
    public Color[] Colors { get; } = colors;
}
