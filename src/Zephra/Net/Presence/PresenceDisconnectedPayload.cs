namespace Zephra.Net;

/// <summary>The presence service has ended the connection.</summary>
public sealed class PresenceDisconnectedPayload(bool shouldReconnect, PresenceErrorReason reason) : IPresenceEventPayload
{
    public bool ShouldReconnect { get; } = shouldReconnect;

    public PresenceErrorReason Reason { get; } = reason;
}
