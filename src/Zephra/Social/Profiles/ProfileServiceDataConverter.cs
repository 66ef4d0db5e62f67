using System.Globalization;

namespace Zephra.Social;

/// <summary>Writes the JSON that the profile service expects, and copies its answers to the shared profiles.</summary>
public static class ProfileServiceDataConverter
{
    /// <summary>A literal text that the service requires in place of an avatar id.</summary>
    private const string AnyAvatar = "not null or empty";

    /// <summary>Gives the JSON for creating a profile.</summary>
    public static string SerializeProfileBase(string? culture, string? name) => JsonText.Write(new Dictionary<string, object?>
    {
        ["CurrentAvatar"] = AnyAvatar,
        ["culture"] = culture,
        ["name"] = name,
    });

    public static string SerializeProfileUpdate(bool activate, string? name, string? loginId) => JsonText.Write(new Dictionary<string, object?>
    {
        ["activate"] = activate,
        ["CurrentAvatar"] = AnyAvatar,
        ["name"] = name,
        ["login"] = loginId,
    });

    public static Profile? Parse(string? json)
    {
        if (JsonText.ReadObject(json) is { } entry)
            return ParseEntry(entry);

        Report.Error("Profile::Parse - Corrupted Data, not possible to parse the profile");
        return null;
    }

    /// <summary>Reads a list of profiles; entries without an id are left out. Gives null if there is no list.</summary>
    public static Profile[]? ParseList(string? json)
    {
        if (string.IsNullOrEmpty(json))
            return null;
        if (JsonText.Read(json) is List<object?> entries)
            return [.. entries.Select(entry => ParseEntry((Dictionary<string, object?>)entry!)).OfType<Profile>()];

        Report.Error("Profile::ParseList - Corrupted Data, not possible to parse the list of profiles");
        return null;
    }

    /// <summary>Updates the player's profile with the data in the entry; everything else stays unchanged.</summary>
    public static Profile? ParseEntry(Dictionary<string, object?> rootDict)
    {
        TryGet(rootDict, "id", "profileId", out var id);
        if (ProfileManager.Instance.GetOrCreateProfile(id) is not { } profile)
        {
            Report.Error("Trying to parse profile without an id!");
            return null;
        }

        if (TryGet(rootDict, "login", "loginId", out var login))
            profile.Login = login;
        if (TryGet(rootDict, "name", "profileName", out var name))
            profile.SetName(name);
        if (rootDict.TryGetString("culture", out var culture))
            profile.SetCulture(culture);
        if (TryGetUniversal(rootDict, "created", out var created))
            profile.Created = created;
        if (TryGetUniversal(rootDict, "latestStateChange", out var change))
            profile.LatestStateChange = change;
        if (rootDict.GetValueOrDefault("latestLogins") is List<object?> logins)
            profile.LatestLogins = [.. logins.OfType<Dictionary<string, object?>>()];

        profile.SetInitialized(true);
        return profile;
    }

    /// <summary>Reads a property for which the service uses two different names.</summary>
    private static bool TryGet(Dictionary<string, object?> entry, string key, string otherKey, out string? text) =>
        entry.TryGetString(key, out text) || entry.TryGetString(otherKey, out text);

    private static bool TryGetUniversal(Dictionary<string, object?> entry, string key, out DateTime time) => DateTime.TryParse(
        entry.GetValueOrDefault(key) as string, CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal, out time);
}
