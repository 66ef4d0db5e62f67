/*
 * Names both sides of a block: the blocked profile and its blocker.
 */
namespace Zephra.Net;

public sealed class PresenceNotificationProfileBlockedPayload : PresenceNotificationBasePayload
{
    public string? ProfileIdOfBlocked { get; set; }

    public string? ProfileIdOfBlocker { get; set; }
}
