namespace Vyx2.Avatars;

/// <summary>Reports that the looks editor, which covers the wardrobe, opens or closes.</summary>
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
