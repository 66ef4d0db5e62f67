namespace Zephra.Creations;

/// <summary>One of the files that a creation consists of.</summary>
public sealed class PgcDownloadingResource
{
    public string? Id { get; set; }

    public string? Type { get; set; }
}
