namespace Zephra.Net;

/// <summary>Tells why the presence service has refused to authenticate the player.</summary>
public sealed class PresenceAuthenticationFailedPayload(PresenceErrorReason errorCode) : IPresenceEventPayload
{
    public PresenceErrorReason ErrorCode { get; } = errorCode;
}
