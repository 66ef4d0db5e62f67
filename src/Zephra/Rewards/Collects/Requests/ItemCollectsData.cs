namespace Zephra.Rewards;

/// <summary>One page of the things that wait for the player.</summary>
public sealed class ItemCollectsData
{
    public ItemCollectData[]? ItemCollects { get; set; }

    /// <summary>Empty on the last page.</summary>
    public string? PaginationToken { get; set; }
}
