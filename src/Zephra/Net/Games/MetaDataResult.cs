namespace Zephra.Net;

/// <summary>All games, as the metadata service sends them.</summary>
public sealed class MetaDataResult
{
    public GameMetadataObject[] Items { get; set; } = [];
}

public sealed class GameMetadataObject
{
    public string Id { get; set; } = "";

    public string Name { get; set; } = "";

    public string State { get; set; } = "";

    public string Abbreviation { get; set; } = "";
}
