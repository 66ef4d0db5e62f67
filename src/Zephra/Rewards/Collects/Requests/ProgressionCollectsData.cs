namespace Zephra.Rewards;

/// <summary>The sums of all rewards with the same reason, and one page of the single rewards.</summary>
public sealed class ProgressionCollectsData
{
    public string CollectType { get; set; } = "";

    public int Count { get; set; }

    public int XpReward { get; set; }

    public CurrencyRewardData[]? CurrencyRewards { get; set; }

    public ChildCollectData[]? ChildCollects { get; set; }

    /// <summary>The value that asks for the next page; empty on the last page.</summary>
    public string? PaginationToken { get; set; }

    public string? ChildGroupId { get; set; }
}
