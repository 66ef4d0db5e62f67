namespace Zephra.Creations;

/// <summary>A creation as the store describes it after saving it.</summary>
public sealed class UgcItem : UgcItemBase
{
    public string? Id { get; set; }

    /// <summary>The profile id of the player who made it.</summary>
    public string? Owner { get; set; }

    public string? GameId { get; set; }

    public DateTime AddedDate { get; set; }

    public float Complexity { get; set; }

    public string? DataResourceId { get; set; }

    public DateTime LastEditedDate { get; set; }

    public DateTime PublishedDate { get; set; }

    public string? SnapshotResourceId { get; set; }

    public string? DefaultSnapshotType { get; set; }

    public string? LifecycleStatus { get; set; }

    public PgcDownloadingResource[]? Resources { get; set; }
}
