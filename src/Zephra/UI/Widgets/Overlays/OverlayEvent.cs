namespace Zephra.UI;

public enum OverlayEventType
{
    OVERLAY_ADDED = 0,
    OVERLAY_REMOVED = 1,
    OVERLAY_ON = 2,
    OVERLAY_OFF = 3,
}

/// <summary>Something has come between the player and the rest of the screen, or has gone.</summary>
public sealed class OverlayEvent(OverlayEventType type, bool isVisible) : EventBase
{
    public OverlayEventType Type { get; } = type;

    /// <summary>Whether the player sees it, or only feels it.</summary>
    public bool IsVisible { get; } = isVisible;
}
