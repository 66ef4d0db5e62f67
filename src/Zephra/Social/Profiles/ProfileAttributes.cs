/*
 * Reads a player's game data from JSON text, or from an already parsed dictionary, into one
 * object.
 */
namespace Zephra.Social;

/// <summary>The data that a game stores about a player.</summary>
public class ProfileAttributes
{
    public string? AvatarId { get; set; }

    public string? ProfileId { get; set; }

    public Dictionary<string, object?>? AdditionalData { get; set; }

    public string? SnapshotUrl { get; set; }

    /// <summary>
    /// Text that gives no JSON object is reported and yields null, so callers must check the
    /// result.
    /// </summary>
    public static ProfileAttributes? Parse(string? json)
    {
        if (JsonText.ReadObject(json) is { } entry)
            return ParseEntry(entry);

        Report.Error("ProfileAttributes::Parse - Corrupted Data, not possible to parse");
        return null;
    }

    /// <summary>
    /// Leaves SnapshotUrl unset; additional data that is missing or no dictionary becomes null.
    /// </summary>
    public static ProfileAttributes ParseEntry(Dictionary<string, object?> dictionary)
    {
        dictionary.TryGetString("avatarId", out var avatarId);
        dictionary.TryGetString("profileId", out var profileId);
        return new ProfileAttributes
        {
            AvatarId = avatarId,
            ProfileId = profileId,
            AdditionalData = dictionary.GetValueOrDefault("additionalData") as Dictionary<string, object?>,
        };
    }
}
