namespace Zephra.UI;

/// <summary>Something has come between the player and the rest of the screen, or has gone.</summary>
public sealed class OverlayEvent(OverlayEventType type, bool isVisible) : EventBase
{
    public OverlayEventType Type { get; } = type;

    /// <summary>Whether the player sees it, or only feels it.</summary>
    public bool IsVisible { get; } = isVisible;
}
