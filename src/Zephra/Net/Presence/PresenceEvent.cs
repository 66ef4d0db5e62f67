namespace Zephra.Net;

public enum PresenceEventType
{
    CONNECT = 0,
    RECONNECT = 1,
    DISCONNECT = 2,
    CONNECTED = 3,
    DISCONNECTED = 4,
    AUTHENTICATION_FAILED = 5,
    AUTHENTICATION_SUCCESS = 6,
    MESSAGE_RECEIVED = 7,
}

/// <summary>Concerns the connection over which the backend reports to the player.</summary>
public sealed class PresenceEvent(PresenceEventType type, IPresenceEventPayload? payload = null) : EventBase
{
    public PresenceEventType Type { get; } = type;

    public IPresenceEventPayload? Payload { get; } = payload;
}
