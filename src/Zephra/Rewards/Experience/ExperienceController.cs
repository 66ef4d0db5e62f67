/*
 * Loads experience from the backend and writes it, like the values from notices, into the shared
 * Experience model. UpdateExperience and EarnedExperience then publish UPDATED, whose handler
 * calls ExperienceUpdated to report the points to analytics. The levels of other players go to the
 * status renderer and the profile manager, not into the model.
 */
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Rewards;

/// <summary>Keeps the player's experience and level up to date.</summary>
public sealed class ExperienceController : BaseController
{
    private static Experience Model => DataModels.Get<Experience>();

    public override void Initialize()
    {
        base.Initialize();
        EventBus.Instance.BindToEvent<NewsMissedEvent>(missed => UpdateExperience(missed.ProfileId, missed.Session)
            .Detach("The player may not see what he has earned while he was cut off"));
    }

    /// <summary>Loads the signed-in player's experience.</summary>
    public async Task UpdateExperience(string profileId, CancellationToken ct)
    {
        // Without an answer, or with one that lacks Experience, the model keeps its old values and
        // no UPDATED event follows.
        if (await new GetProfileExperienceRequest(profileId).TrySend(ct) is not { Experience: { } experience })
        {
            Report.Error("The player's fame is not known");
            return;
        }

        // News may have overtaken the answer. Fame and level only grow, so the higher ones are newer.
        if (Model.ExperienceData is { } known && known.ProfileId == profileId && known.Xp > experience.Xp)
        {
            // If 900 points at level 5 are known and the answer says 850 at level 5, the answer
            // keeps its bounds and takes the 900. If the known level is 6, the whole known record
            // wins, because its bounds belong to that level.
            experience.Xp = known.Xp;
            if (known.Level > experience.Level)
                experience = known;
        }

        // Stored before the next await, so news that arrives meanwhile changes this same record,
        // and the profile then gets the newer level.
        Model.ExperienceData = experience;
        if (await ProfileManager.Instance.GetProfileFromCacheOrService(profileId, ct) is { } profile)
            profile.Level = experience.Level;
        PublishUpdated();
    }

    /// <summary>Loads the levels of other players.</summary>
    public async Task UpdateProfilesExperience(string[] profileIds, CancellationToken ct)
    {
        if (await new GetProfilesExperienceRequest(profileIds).TrySend(ct) is not { } answers)
        {
            Report.Error("The fame of other players is not known");
            return;
        }

        // OfType also drops null, so answers without Experience are skipped.
        foreach (var experience in answers.Select(answer => answer.Experience).OfType<ExperienceData>())
        {
            ProfileStatusRenderController.Instance.SetProfileProgression(experience.ProfileId, experience);
            await ProfileManager.Instance.UpdateProfileLevelAsync(experience.ProfileId, experience.Level, ct);
        }
    }

    /// <summary>
    /// Takes the new total, not the gain, so it replaces Xp; level and bounds stay as they are.
    /// </summary>
    public void EarnedExperience(long currentXp)
    {
        (Model.ExperienceData ??= new ExperienceData()).Xp = currentXp;
        PublishUpdated();
    }

    /// <summary>
    /// Level, bounds and points are written together, since the bounds only fit their level. Relies
    /// on Experience.OnLeveledUp having raised LevelReached to at least CurrentLevel.
    /// </summary>
    public void UserLeveledUp(PresenceNotificationExperienceChangedPayload levelReachedPayload)
    {
        var data = Model.ExperienceData ??= new ExperienceData();
        data.Level = levelReachedPayload.LevelReached;
        data.CurrentLevelXpMax = levelReachedPayload.CurrentLevelXpMax;
        data.CurrentLevelXpMin = levelReachedPayload.CurrentLevelXpMin;
        data.Xp = levelReachedPayload.CurrentXp;
    }

    /// <summary>
    /// Reports 0 points while no experience is loaded.
    /// </summary>
    public void ExperienceUpdated() => Managers.ExternalAdsManager.AnalyticsProgress(Model.ExperienceData?.Xp ?? 0);

    private static void PublishUpdated() => EventBus.Instance.Publish(new ExperienceEvent(ExperienceEventType.UPDATED));
}
