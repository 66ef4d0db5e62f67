namespace Zephra.Net;

/// <summary>All games, as the metadata service sends them.</summary>
public sealed class MetaDataResult
{
    public GameMetadataObject[] Items { get; set; } = [];
}
