/*
 * Keeps the loaded experience and subscribes to two presence notices when the model loads. The
 * callbacks leave ExperienceData alone: they publish events, and ExperienceEventHandler has
 * ExperienceController write the new values.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>The player's experience. Turns the backend's notices about it into events.</summary>
public sealed class Experience : DataModelBase
{
    /// <summary>Null until the experience has been loaded.</summary>
    public ExperienceData? ExperienceData { get; set; }

    protected override void OnLoad()
    {
        // ExperienceData can still be null at this point; ExperienceController fills it later.
        Done();
        var presence = PresenceConnection.Instance;
        presence.RegisterToNotification<PresenceNotificationExperienceChangedPayload>(NotificationName.ProfileLeveledUpEvent, OnLeveledUp);
        presence.RegisterToNotification<PresenceNotificationExperienceChangedPayload>(NotificationName.ProfileEarnedXpEvent, OnEarned);
    }

    private static void OnEarned(PresenceNotificationExperienceChangedPayload payload) =>
        EventBus.Instance.Publish(new ExperienceEvent(ExperienceEventType.EARNED_XP, new ExperienceEarnedPayload(payload.CurrentXp)));

    private static void OnLeveledUp(PresenceNotificationExperienceChangedPayload payload)
    {
        var profile = DataModels.Get<UserSession>().Profile;
        // Skips notices for another profile, and those whose level the profile already has: at
        // Level 7, a notice with CurrentLevel 7 publishes nothing.
        if (profile is null || payload.ProfileId != profile.Id || payload.CurrentLevel == profile.Level)
            return;

        // UserLeveledUp stores LevelReached, so it must not lie below CurrentLevel: 0 and 8 give
        // 8.
        payload.LevelReached = Math.Max(payload.LevelReached, payload.CurrentLevel);
        EventBus.Instance.Publish(new ExperienceEvent(ExperienceEventType.LEVELED_UP, new ExperienceLevelledUpPayload(payload)));
    }
}
