namespace Zephra.Net;

/// <summary>Tells why the presence service has ended the connection, and whether the client should reconnect.</summary>
public sealed class PresenceDisconnectedPayload(bool shouldReconnect, PresenceErrorReason reason) : IPresenceEventPayload
{
    public bool ShouldReconnect { get; } = shouldReconnect;

    public PresenceErrorReason Reason { get; } = reason;
}
