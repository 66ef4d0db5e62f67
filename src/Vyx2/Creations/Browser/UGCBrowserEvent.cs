using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>The browser for players' creations is being reopened for a player who comes back to it.</summary>
public sealed class UGCBrowserEvent(UGCBrowserEvent.EventType type, UgcBrowserOpenEventPayload payload) : EventBase
{
    public enum EventType
    {
        BrowserReopened = 0,
    }

    public EventType Type { get; } = type;

    public UgcBrowserOpenEventPayload Payload { get; } = payload;
}
