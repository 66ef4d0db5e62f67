/*
 * Names both sides of a lifted block: the unblocked profile and its unblocker.
 */
namespace Zephra.Net;

public sealed class PresenceNotificationProfileUnBlockedPayload : PresenceNotificationBasePayload
{
    public string? ProfileIdOfUnBlocked { get; set; }

    public string? ProfileIdOfUnBlocker { get; set; }
}
