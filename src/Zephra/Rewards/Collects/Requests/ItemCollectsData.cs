namespace Zephra.Rewards;

/// <summary>One page of the items that wait for the player.</summary>
public sealed class ItemCollectsData
{
    public ItemCollectData[]? ItemCollects { get; set; }

    /// <summary>The value that asks for the next page; empty on the last page.</summary>
    public string? PaginationToken { get; set; }
}
