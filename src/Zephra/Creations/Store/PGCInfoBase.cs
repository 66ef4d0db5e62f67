namespace Zephra.Creations;

/// <summary>The values of a creation that are both sent to the store and fetched from it.</summary>
public abstract class PGCInfoBase
{
    /// <summary>The type of the file that is shown as the creation's picture.</summary>
    public string? DefaultSnapshotType { get; set; }

    public string[]? ParticipantIds { get; set; }

    /// <summary>The name of a <see cref="Creations.PrivacyStatus"/>.</summary>
    public string? PrivacyStatus { get; set; }

    public string? Title { get; set; }

    public string? Type { get; set; }
}
