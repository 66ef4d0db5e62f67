namespace Zephra.Profiles;

/// <summary>Keeps the one object of each profile.</summary>
public sealed class ProfileManager
{
    private static readonly StaticState<ProfileManager> Current = new(() => new ProfileManager());

    private readonly Dictionary<string, Profile> knownProfiles = [];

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

    /// <summary>Gives the profile as it is known; a new one has only its id. Null without an id.</summary>
    public Profile? GetOrCreateProfile(string? profileId)
    {
        if (string.IsNullOrEmpty(profileId))
            return null;

        if (!knownProfiles.TryGetValue(profileId, out var profile))
            knownProfiles[profileId] = profile = new Profile(profileId);
        return profile;
    }

    public Task<Profile?> UpdateProfileData(string profileId, CancellationToken ct) => Task.FromResult(GetOrCreateProfile(profileId));
}
