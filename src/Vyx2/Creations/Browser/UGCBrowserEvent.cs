using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Something has happened to the browser for players' creations.</summary>
public sealed class UGCBrowserEvent(UGCBrowserEvent.EventType type, UgcBrowserOpenEventPayload payload) : EventBase
{
    public enum EventType
    {
        BrowserReopened = 0,
    }

    public EventType Type { get; } = type;

    public UgcBrowserOpenEventPayload Payload { get; } = payload;
}
