/*
 * Carries the whole notice, because UserLeveledUp needs its level, bounds and points.
 */
using Zephra.Net;

namespace Zephra.Rewards;

public sealed class ExperienceLevelledUpPayload(PresenceNotificationExperienceChangedPayload payload) : IExperiencePayload
{
    public PresenceNotificationExperienceChangedPayload LevelReachedPayload { get; } = payload;
}
