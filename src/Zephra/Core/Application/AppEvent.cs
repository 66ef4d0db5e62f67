namespace Zephra.Core;

public enum AppEventType
{
    GAME_NEEDS_UPDATE = 0,
    GAME_UNDER_MAINTENANCE = 1,
    APPLICATION_QUIT = 2,
    APPLICATION_FOCUS = 3,
}

/// <summary>Something has happened to the program as a whole.</summary>
public sealed class AppEvent : EventBase
{
    public AppEvent(AppEventType type, string? reasonForMaintenance) => (Type, ReasonForMaintenance) = (type, reasonForMaintenance);

    public AppEvent(AppEventType type, bool focus) => (Type, ApplicationFocus) = (type, focus);

    public AppEventType Type { get; }

    /// <summary>A text or its key.</summary>
    public string? ReasonForMaintenance { get; }

    public bool ApplicationFocus { get; }
}
