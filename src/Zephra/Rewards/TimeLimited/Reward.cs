namespace Zephra.Rewards;

/// <summary>Something that a player can pick up a number of times in a period, the daily gifts for one.</summary>
public sealed class Reward
{
    public string Id { get; set; } = "";

    public string? Type { get; set; }

    /// <summary>How often he has picked it up in this period.</summary>
    public int Progress { get; set; }

    public bool Released { get; set; }

    public DateTime StartDate { get; set; }

    public DateTime EndDate { get; set; }

    public TimeLimitedRewardsState State { get; set; }

    /// <summary>How often he can.</summary>
    public int TargetValue { get; set; }

    public TimeLimitedRewardsRecurrence Recurrence { get; set; }

    /// <summary>"VIP" keeps it for members.</summary>
    public List<string> Requirements { get; set; } = [];

    public List<CurrencyReward> CurrencyRewards { get; set; } = [];

    public string? XPRewardFormula { get; set; }

    /// <summary>These arrive as collects, whose type begins with <see cref="Id"/>.</summary>
    public List<string> ItemRewards { get; set; } = [];
}
