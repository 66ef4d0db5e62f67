namespace Zephra.Core;

/// <summary>Something has happened to the program as a whole.</summary>
public sealed class AppEvent : EventBase
{
    public AppEvent(AppEventType type, string? reasonForMaintenance) => (Type, ReasonForMaintenance) = (type, reasonForMaintenance);

    public AppEvent(AppEventType type, bool focus) => (Type, ApplicationFocus) = (type, focus);

    public AppEventType Type { get; }

    /// <summary>Either the text itself or its translation key.</summary>
    public string? ReasonForMaintenance { get; }

    public bool ApplicationFocus { get; }
}
