namespace Zephra.Creations;

/// <summary>One page of a list of creations.</summary>
public sealed class EntriesUGCGraphData
{
    /// <summary>What to ask for to get the following page; null after the last.</summary>
    public string? NextPage { get; set; }

    public List<UGCItemGraphData> Entries { get; set; } = [];
}
