namespace Zephra.Hud;

/// <summary>A picker has let go of its layers. One that is opened again says so after the event that opened it.</summary>
public sealed class ColorPickerViewClosedEvent : EventBase;
