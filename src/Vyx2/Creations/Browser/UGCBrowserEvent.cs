using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>The browser for players' creations has been reopened at the place where the player left it.</summary>
public sealed class UGCBrowserEvent(UGCBrowserEvent.EventType type, UgcBrowserOpenEventPayload payload) : EventBase
{
    public enum EventType
    {
        BrowserReopened = 0,
    }

    public EventType Type { get; } = type;

    public UgcBrowserOpenEventPayload Payload { get; } = payload;
}
