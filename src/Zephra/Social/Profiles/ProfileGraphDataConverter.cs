using System.Globalization;

namespace Zephra.Social;

/// <summary>Fills profiles from the records in GraphQL answers.</summary>
public static class ProfileGraphDataConverter
{
    /// <summary>A record without a name tells nothing of the player and is left out whole.</summary>
    public static void UpdateProfileWithData(Profile cachedProfile, ProfileGraphData? data)
    {
        if (data is null)
        {
            Log.Warning("profile is null");
            return;
        }

        if (string.IsNullOrEmpty(data.Name))
            return;

        cachedProfile.SetName(data.Name);
        if (data.Avatar is { } avatar)
        {
            cachedProfile.SetAvatarSnapshotResourcePath(PathOf(avatar.Face, avatar.BasePath, avatar.FaceId), AvatarSnapshotType.Face);
            cachedProfile.SetAvatarSnapshotResourcePath(PathOf(avatar.Full, avatar.BasePath, avatar.FullId), AvatarSnapshotType.Body);
        }

        if (data.Membership is { } membership)
            cachedProfile.Membership = new Membership { LastTierExpiry = ParseDateTimeOffset(membership.LastTierExpiry) };
    }

    /// <summary>Gives the earliest date for a text that is none. A date without a zone is one of the service, in UTC.</summary>
    public static DateTimeOffset ParseDateTimeOffset(string? text) =>
        TryParse(text, out var date) ? date : default;

    internal static bool TryParse(string? text, out DateTimeOffset date) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out date);

    private static string? PathOf(string? path, string? basePath, string? id) => string.IsNullOrEmpty(path) ? basePath + id : path;
}
