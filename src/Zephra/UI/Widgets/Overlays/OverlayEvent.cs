namespace Zephra.UI;

/// <summary>An overlay has appeared between the player and the rest of the screen, or has disappeared.</summary>
public sealed class OverlayEvent(OverlayEventType type, bool isVisible) : EventBase
{
    public OverlayEventType Type { get; } = type;

    /// <summary>Whether the overlay can be seen; a transparent one only catches clicks.</summary>
    public bool IsVisible { get; } = isVisible;
}
