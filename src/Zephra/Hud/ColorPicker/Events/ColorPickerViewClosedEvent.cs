namespace Zephra.Hud;

/// <summary>A colour picker no longer changes its layers. If an open picker is opened again, this event follows the one that opened it.</summary>
public sealed class ColorPickerViewClosedEvent : EventBase;
