namespace Zephra.Rewards;

/// <summary>A reward that a player can pick up a limited number of times in a period, such as a daily gift.</summary>
public sealed class Reward
{
    public string Id { get; set; } = "";

    public string? Type { get; set; }

    /// <summary>How often the player has picked up the reward in this period.</summary>
    public int Progress { get; set; }

    public bool Released { get; set; }

    public DateTime StartDate { get; set; }

    public DateTime EndDate { get; set; }

    public TimeLimitedRewardsState State { get; set; }

    /// <summary>How often the player can pick up the reward in a period.</summary>
    public int TargetValue { get; set; }

    public TimeLimitedRewardsRecurrence Recurrence { get; set; }

    /// <summary>The conditions for the reward; "VIP" means that only members get it.</summary>
    public List<string> Requirements { get; set; } = [];

    public List<CurrencyReward> CurrencyRewards { get; set; } = [];

    public string? XPRewardFormula { get; set; }

    /// <summary>
    /// The items in the reward. They wait as collects until the player claims them; their collect type begins with <see cref="Id"/>.
    /// </summary>
    public List<string> ItemRewards { get; set; } = [];
}
