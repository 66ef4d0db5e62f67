namespace Zephra.Profiles;

/// <summary>What a game keeps of a profile.</summary>
public class ProfileAttributes
{
    public string? AvatarId { get; set; }

    public string? ProfileId { get; set; }

    public Dictionary<string, object?>? AdditionalData { get; set; }

    public string? SnapshotUrl { get; set; }
}
