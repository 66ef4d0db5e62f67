using Zephra.Account;
using Zephra.Net;
using Zephra.Rewards;

namespace Zephra.Social;

/// <summary>Keeps the one object of each player and fills it from the services.</summary>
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

        /// <summary>Nobody has asked yet.</summary>
        Undefined = 4,
    }

    public static ProfileManager Instance => Current.Value;

    private static string? CurrentGameId => GameConfig.Instance.EnvironmentConfig.GameId;

    /// <summary>Gives the profile as it is known; a new one has only its id. Null without an id.</summary>
    public Profile? GetOrCreateProfile(string? profileId)
    {
        if (string.IsNullOrEmpty(profileId))
            return null;

        if (!knownProfiles.TryGetValue(profileId, out var profile))
            knownProfiles[profileId] = profile = new Profile(profileId);
        return profile;
    }

    /// <summary>Asks the service only where the player's name is not known yet.</summary>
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

    /// <summary>Gives the players who were known first, then those that had to be loaded; ids that are missing are left out.</summary>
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

    /// <summary>As <see cref="GetProfilesFromCacheOrService"/>, and takes over how these players stand to the one who is signed in.</summary>
    public async Task<IReadOnlyList<Profile>> GetProfilesFromCacheOrServer(RelationObject[] profileIdsLabels, CancellationToken ct)
    {
        var profiles = await GetProfilesFromCacheOrService(profileIdsLabels.Select(relation => relation.Id), ct);
        foreach (var profile in profiles)
            profile.LabelRelationObjects = profileIdsLabels.First(relation => relation.Id == profile.Id).LabelRelationObjects;
        return profiles;
    }

    /// <summary>Always asks the service.</summary>
    public async Task<Profile?> UpdateProfileData(string? profileId, CancellationToken ct) =>
        string.IsNullOrEmpty(profileId) ? null : (await UpdateProfilesData([profileId], ct)).FirstOrDefault();

    /// <summary>Always asks the service. Players whom it does not know come back as they were known before, if at all.</summary>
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

    /// <summary>Asks for everybody who was asked for before.</summary>
    public Task UpdateKnownProfiles(CancellationToken ct) =>
        UpdateProfilesData([.. knownProfiles.Values.Where(profile => profile.Name is not null).Select(profile => profile.Id!)], ct);

    public async Task UpdateProfileSnapshot(string? profileId, CancellationToken ct)
    {
        if (await GetProfileFromCacheOrService(profileId, ct) is { } profile)
            await UpdateProfileSnapshot(profile, ct);
    }

    public Task UpdateProfileSnapshot(Profile profile, CancellationToken ct) => UpdateProfilesSnapshot([profile], ct);

    /// <summary>Asks where the pictures of these players are now.</summary>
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

    /// <summary>Puts a profile that was built elsewhere in the place of the known one; it takes over how he stands to the player.</summary>
    public void AddToKnownProfile(Profile? profile)
    {
        if (string.IsNullOrEmpty(profile?.Id))
            return;

        if (knownProfiles.TryGetValue(profile.Id, out var former))
            profile.LabelRelationObjects = former.LabelRelationObjects;
        knownProfiles[profile.Id] = profile;
    }

    /// <summary>Fills the player's one object from a record that came with something else.</summary>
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

    /// <summary>Tells the player of a sanction, if there is one. Who is known to be free of them is not asked about again.</summary>
    public async Task<ProfileSanction> CheckSanctions(Profile profile, CancellationToken ct)
    {
        if (profile.Sanction == ProfileSanction.None)
            return ProfileSanction.None;

        var request = Services.ProfileSanctionsService.GetProfileSanctions(profile.Id, includeAlerts: true);
        if (await request.TrySend(ct) is { } sanctions)
        {
            EventBus.Instance.Publish(new ShowSanctionPopupEvent(new SanctionPopupData(sanctions.Sanction, sanctions.MinutesRemaining)));
            return profile.Sanction = ConvertToProfileSanction(sanctions.Sanction);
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

        // The service tells of it once; having asked, the player is not told a second time.
        if (payload.IsOneTimeEvent())
            await Services.ProfileSanctionsService.GetProfileSanctions(profile.Id, includeAlerts: true).TrySend(CancellationToken.None);

        profile.Sanction = ConvertToProfileSanction(payload.SanctionType);
        EventBus.Instance.Publish(new ShowSanctionPopupEvent(new SanctionPopupData(payload.SanctionType, payload.SanctionDurationMinutes)));
    }
}
