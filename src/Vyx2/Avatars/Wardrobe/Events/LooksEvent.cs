namespace Vyx2.Avatars;

/// <summary>How far the panel for looks has opened or closed over the wardrobe.</summary>
public sealed class LooksEvent(LooksEvent.EventType type) : EventBase
{
    public enum EventType
    {
        LooksOpened = 0,
        LooksIsClosing = 1,
        LooksClosed = 2,
        LooksIsOpening = 3,
    }

    public EventType Type { get; } = type;
}
