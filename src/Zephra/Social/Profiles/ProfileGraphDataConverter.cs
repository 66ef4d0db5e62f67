using System.Globalization;

namespace Zephra.Social;

/// <summary>Copies the data of GraphQL answers to profiles.</summary>
public static class ProfileGraphDataConverter
{
    /// <summary>Updates a profile. Data without a name is ignored, because it contains nothing else about the player.</summary>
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

    /// <summary>Gives the default value if the text is not a date. A date without a time zone is read as UTC.</summary>
    public static DateTimeOffset ParseDateTimeOffset(string? text) =>
        TryParse(text, out var date) ? date : default;

    internal static bool TryParse(string? text, out DateTimeOffset date) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out date);

    private static string? PathOf(string? path, string? basePath, string? id) => string.IsNullOrEmpty(path) ? basePath + id : path;
}
