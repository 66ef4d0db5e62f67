namespace Zephra.Net;

/// <summary>Reports a change of the connection over which the backend notifies the player.</summary>
public sealed class PresenceEvent(PresenceEventType type, IPresenceEventPayload? payload = null) : EventBase
{
    public PresenceEventType Type { get; } = type;

    public IPresenceEventPayload? Payload { get; } = payload;
}
