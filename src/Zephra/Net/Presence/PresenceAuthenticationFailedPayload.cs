namespace Zephra.Net;

/// <summary>The presence service does not accept the player.</summary>
public sealed class PresenceAuthenticationFailedPayload(PresenceErrorReason errorCode) : IPresenceEventPayload
{
    public PresenceErrorReason ErrorCode { get; } = errorCode;
}
