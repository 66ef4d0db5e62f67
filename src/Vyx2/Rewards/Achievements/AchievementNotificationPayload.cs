/*
 * Carries the id of an achievement in a presence notification; the id can be null.
 */
using Zephra.Net;

namespace Vyx2.Rewards;

public sealed class AchievementNotificationPayload : PresenceNotificationBasePayload
{
    public string? AchievementId { get; set; }
}
