using Zephra.Account;
using Zephra.Net;
using Zephra.Rewards;

namespace Zephra.Social;

/// <summary>Keeps one shared object per player and loads its data from the services.</summary>
public sealed class ProfileManager
{
    private const int MostProfilesInRequest = 200;

    private static readonly StaticState<ProfileManager> Current = new(() => new ProfileManager());

    private readonly Dictionary<string, Profile> knownProfiles = [];
    private readonly SimpleLock multiProfileLock = new();

    private ProfileManager() => PresenceConnection.Instance.RegisterToNotification<PresenceNotificationSanctionPayload>(
        NotificationName.ProfileSanctionApplied, OnGotSanctioned);

    public enum ProfileSanction
    {
        None = 0,
        Muted = 1,
        Locked = 2,
        OneTimeEvent = 3,

        /// <summary>Not checked yet.</summary>
        Undefined = 4,
    }

    public static ProfileManager Instance => Current.Value;

    private static string? CurrentGameId => GameConfig.Instance.EnvironmentConfig.GameId;

    /// <summary>Gives the player's shared profile. A new one contains only the id. Gives null if the id is null or empty.</summary>
    public Profile? GetOrCreateProfile(string? profileId)
    {
        if (string.IsNullOrEmpty(profileId))
            return null;

        if (!knownProfiles.TryGetValue(profileId, out var profile))
            knownProfiles[profileId] = profile = new Profile(profileId);
        return profile;
    }

    /// <summary>Gives the player's profile, and loads it first if his name is not known yet.</summary>
    public async Task<Profile?> GetProfileFromCacheOrService(string? profileId, CancellationToken ct)
    {
        ct.ThrowIfCancellationRequested();
        return GetOrCreateProfile(profileId) is { Name: null } unknown ? await UpdateProfileData(unknown.Id, ct) : GetOrCreateProfile(profileId);
    }

    public async Task<Profile?> GetProfileLevelFromCacheOrService(string? profileId, CancellationToken ct)
    {
        var profile = await GetProfileFromCacheOrService(profileId, ct);
        if (profile is { Level: <= 0 } && (await new GetProfileExperienceRequest(profile.Id!).TrySend(ct))?.Experience is { } experience)
            profile.Level = experience.Level;
        return profile;
    }

    public async Task UpdateProfileLevelAsync(string? profileId, int level, CancellationToken ct)
    {
        if (await GetProfileFromCacheOrService(profileId, ct) is { } profile)
            profile.Level = level;
    }

    /// <summary>
    /// Gives the profiles. Empty ids are skipped, and so is whom the service does not return. Cached profiles come first, so the order can differ
    /// from that of the ids.
    /// </summary>
    public async Task<IReadOnlyList<Profile>> GetProfilesFromCacheOrService(IEnumerable<string?> profileIds, CancellationToken ct)
    {
        await multiProfileLock.WaitAsync(ct);
        try
        {
            var isFilled = profileIds.Where(id => !string.IsNullOrEmpty(id))
                .ToLookup(id => knownProfiles.GetValueOrDefault(id!)?.Name is not null, id => id!);
            return [.. isFilled[true].Select(id => knownProfiles[id]), .. await UpdateProfilesData([.. isFilled[false]], ct)];
        }
        finally
        {
            multiProfileLock.Release();
        }
    }

    /// <summary>Like <see cref="GetProfilesFromCacheOrService"/>, but also stores each friend's labels in his profile.</summary>
    public async Task<IReadOnlyList<Profile>> GetProfilesFromCacheOrServer(RelationObject[] profileIdsLabels, CancellationToken ct)
    {
        var profiles = await GetProfilesFromCacheOrService(profileIdsLabels.Select(relation => relation.Id), ct);
        foreach (var profile in profiles)
            profile.LabelRelationObjects = profileIdsLabels.First(relation => relation.Id == profile.Id).LabelRelationObjects;
        return profiles;
    }

    /// <summary>Reloads a profile from the service, even if it is cached.</summary>
    public async Task<Profile?> UpdateProfileData(string? profileId, CancellationToken ct) =>
        string.IsNullOrEmpty(profileId) ? null : (await UpdateProfilesData([profileId], ct)).FirstOrDefault();

    /// <summary>
    /// Reloads profiles from the service, even if they are cached. Players whom the service does not return keep their cached data, or are left
    /// out if there is none.
    /// </summary>
    public async Task<Profile[]> UpdateProfilesData(IReadOnlyList<string> profileIds, CancellationToken ct)
    {
        foreach (var page in profileIds.Chunk(MostProfilesInRequest))
        {
            var answer = await Services.ProfileService.GetProfilesAsync(page, CurrentGameId, ct);
            foreach (var record in answer?.Data?.Profiles ?? [])
                Merge(record);
        }

        return [.. profileIds.Select(id => knownProfiles.GetValueOrDefault(id)).OfType<Profile>()];
    }

    /// <summary>Reloads all profiles that have been loaded before.</summary>
    public Task UpdateKnownProfiles(CancellationToken ct) =>
        UpdateProfilesData([.. knownProfiles.Values.Where(profile => profile.Name is not null).Select(profile => profile.Id!)], ct);

    public async Task UpdateProfileSnapshot(string? profileId, CancellationToken ct)
    {
        if (await GetProfileFromCacheOrService(profileId, ct) is { } profile)
            await UpdateProfileSnapshot(profile, ct);
    }

    public Task UpdateProfileSnapshot(Profile profile, CancellationToken ct) => UpdateProfilesSnapshot([profile], ct);

    /// <summary>Reloads the paths of the players' avatar pictures.</summary>
    public async Task UpdateProfilesSnapshot(Profile[] profiles, CancellationToken ct)
    {
        const string noPicture = "N/A";
        foreach (var record in await Services.ProfileRelationshipService.GetAvatarSnapshots(profiles.Select(profile => profile.Id!), ct) ?? [])
        {
            if (profiles.FirstOrDefault(profile => profile.Id == record.Id) is not { } profile)
                continue;

            profile.SetAvatarSnapshotResourcePath(record.Avatar is null ? noPicture : record.Avatar.Full, AvatarSnapshotType.Body);
            profile.SetAvatarSnapshotResourcePath(record.Avatar is null ? noPicture : record.Avatar.Face, AvatarSnapshotType.Face);
        }
    }

    public Task<Profile[]?> GetProfilesLatestLogins(string[] profileIds, CancellationToken ct) => new GetProfilesLatestLoginsRequest(profileIds).TrySend(ct);

    /// <summary>Replaces the player's cached profile by another object, which takes over the labels.</summary>
    public void AddToKnownProfile(Profile? profile)
    {
        if (string.IsNullOrEmpty(profile?.Id))
            return;

        if (knownProfiles.TryGetValue(profile.Id, out var former))
            profile.LabelRelationObjects = former.LabelRelationObjects;
        knownProfiles[profile.Id] = profile;
    }

    /// <summary>Updates the player's shared profile with data that was part of another answer.</summary>
    public Profile? ConvertAndAddProfile(ProfileGraphData profileGraphData)
    {
        var profile = GetOrCreateProfile(profileGraphData.Id);
        if (profile is not null)
            ProfileGraphDataConverter.UpdateProfileWithData(profile, profileGraphData);
        return profile;
    }

    public void AddUnknownProfileIdsToCollection(ref List<string>? unknownProfileIds, string?[] profileIds)
    {
        unknownProfileIds ??= [];
        unknownProfileIds.AddRange(profileIds.Where(id => !string.IsNullOrEmpty(id) && !knownProfiles.ContainsKey(id)).Select(id => id!));
    }

    public void ClearProfileCache() => knownProfiles.Clear();

    public Dictionary<string, Profile> GetKnownProfilesDictionary() => knownProfiles;

    /// <summary>Checks whether the player is sanctioned, and if so tells him. Asks the service only until it has answered that he is not.</summary>
    public async Task<ProfileSanction> CheckSanctions(Profile profile, CancellationToken ct)
    {
        if (profile.Sanction == ProfileSanction.None)
            return ProfileSanction.None;

        var request = Services.ProfileSanctionsService.GetProfileSanctions(profile.Id, includeAlerts: true);
        if (await request.TrySend(ct) is { } sanctions)
        {
            Tell(profile, new SanctionPopupData(sanctions.Sanction, sanctions.MinutesRemaining));
            return profile.Sanction;
        }

        if (request.IsKnownToBeFree)
            profile.Sanction = ProfileSanction.None;
        return ProfileSanction.None;
    }

    private void Merge(ProfileData record)
    {
        if (GetOrCreateProfile(record.Id) is not { } profile)
            return;

        profile.SetName(record.Name);
        profile.SetCulture(record.Culture);
        if (record.Level is { } level)
            profile.Level = level;

        if (record.Avatar is { } avatar)
        {
            profile.SetAvatarSnapshotResourcePath(avatar.Face, AvatarSnapshotType.Face);
            profile.SetAvatarSnapshotResourcePath(avatar.Full, AvatarSnapshotType.Body);
        }

        if (!ProfileGraphDataConverter.TryParse(record.Membership?.LastTierExpiry, out var expiry))
            return;

        profile.Membership = new Membership { ProfileId = record.Id, LastTierExpiry = expiry };
        ProfileStatusRenderController.Instance.SetProfileMembership(profile.Id, profile.Membership);
    }

    private static ProfileSanction ConvertToProfileSanction(string? sanction) => sanction?.ToLowerInvariant() switch
    {
        "firstwarning" or "helpline" => ProfileSanction.OneTimeEvent,
        "muteforminutes" => ProfileSanction.Muted,
        _ => ProfileSanction.Locked,
    };

    private static void OnGotSanctioned(PresenceNotificationSanctionPayload payload) => Sanction(payload).Detach("A sanction could not be shown");

    private static async Task Sanction(PresenceNotificationSanctionPayload payload)
    {
        if (DataModels.Get<UserSession>().Profile is not { } profile)
            return;

        if (!payload.HasBeenSanctioned())
        {
            profile.Sanction = ProfileSanction.None;
            return;
        }

        // The service reports a warning only once. Requesting it here makes sure that the player does not see it a second time.
        if (payload.IsOneTimeEvent())
            await Services.ProfileSanctionsService.GetProfileSanctions(profile.Id, includeAlerts: true).TrySend(CancellationToken.None);

        Tell(profile, new SanctionPopupData(payload.SanctionType, payload.SanctionDurationMinutes));
    }

    private static void Tell(Profile profile, SanctionPopupData sanction)
    {
        profile.BeSanctioned(ConvertToProfileSanction(sanction.SanctionType), sanction.MinutesRemaining);
        EventBus.Instance.Publish(new ShowSanctionPopupEvent(sanction));
    }
}
