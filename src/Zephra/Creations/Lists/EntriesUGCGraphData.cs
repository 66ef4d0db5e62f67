namespace Zephra.Creations;

/// <summary>One page of a list of creations.</summary>
public sealed class EntriesUGCGraphData
{
    /// <summary>The value that asks for the following page; null on the last page.</summary>
    public string? NextPage { get; set; }

    public List<UGCItemGraphData> Entries { get; set; } = [];
}
