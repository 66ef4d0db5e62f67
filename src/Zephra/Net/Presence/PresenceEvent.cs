namespace Zephra.Net;

/// <summary>Concerns the connection over which the backend reports to the player.</summary>
public sealed class PresenceEvent(PresenceEventType type, IPresenceEventPayload? payload = null) : EventBase
{
    public PresenceEventType Type { get; } = type;

    public IPresenceEventPayload? Payload { get; } = payload;
}
