namespace Zephra.Creations;

/// <summary>The player has opened or closed the full-screen view of a creation.</summary>
public sealed class UGCPreviewEvent(UGCPreviewEvent.EventType type, string? ugcType) : EventBase
{
    public enum EventType
    {
        Opened = 0,
        Closed = 1,
    }

    public EventType Type { get; } = type;

    /// <summary>The type of the creation.</summary>
    public string? UGCType { get; } = ugcType;
}
