/*
 * Carries the sender of a greeting and the greeting's type.
 */
namespace Zephra.Net;

public sealed class PresenceNotificationGreetingPayload : PresenceNotificationBasePayload
{
    public string? SenderProfileId { get; set; }

    public string? GreetingType { get; set; }
}
