namespace Zephra.Creations;

/// <summary>A creation as the store describes it; dates stay as they were sent.</summary>
public sealed class PGCDownloadingInfoBase : PGCInfoBase
{
    public string? AddedDate { get; set; }

    public string? Id { get; set; }

    public string? LastEditedDate { get; set; }

    public string? LifecycleStatus { get; set; }

    /// <summary>Whether others do not see the creation, whatever its owner has chosen. Only he is told.</summary>
    public bool IsHidden { get; set; }

    /// <summary>The profile id of the player who made it.</summary>
    public string? Owner { get; set; }

    public PgcDownloadingResource[]? ResourceUris { get; set; }

    public decimal Complexity { get; set; }

    public string? GameId { get; set; }

    public string? PublishedDate { get; set; }

    public Dictionary<string, string>? AdditionalData { get; set; }
}
