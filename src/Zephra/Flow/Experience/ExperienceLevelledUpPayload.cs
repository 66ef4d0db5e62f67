/*
 * Wraps a presence notification about changed experience so that it can travel as an
 * IExperiencePayload.
 */
using Zephra.Presence;

namespace Zephra.Flow;

public sealed class ExperienceLevelledUpPayload(PresenceNotificationExperienceChangedPayload payload) : IExperiencePayload
{
    public PresenceNotificationExperienceChangedPayload LevelReachedPayload { get; } = payload;
}
