namespace Zephra.Rewards;

/// <summary>The sums of one collect type, with a page of its children.</summary>
public sealed class ProgressionCollectsData
{
    public string CollectType { get; set; } = "";

    public int Count { get; set; }

    public int XpReward { get; set; }

    public CurrencyRewardData[]? CurrencyRewards { get; set; }

    public ChildCollectData[]? ChildCollects { get; set; }

    /// <summary>Empty on the last page.</summary>
    public string? PaginationToken { get; set; }

    public string? ChildGroupId { get; set; }
}
