namespace Zephra.Creations;

/// <summary>What a creation's record says both when it is sent and when it is fetched.</summary>
public abstract class PGCInfoBase
{
    /// <summary>The type of the resource that shows the creation.</summary>
    public string? DefaultSnapshotType { get; set; }

    public string[]? ParticipantIds { get; set; }

    /// <summary>The name of a <see cref="Creations.PrivacyStatus"/>.</summary>
    public string? PrivacyStatus { get; set; }

    public string? Title { get; set; }

    public string? Type { get; set; }
}
