namespace Zephra.Rewards;

/// <summary>One reward of a group. The backend keeps the group until the player claims it.</summary>
public sealed class ChildCollectData
{
    public string? Guid { get; set; }

    public string? SenderId { get; set; }

    public string? ContentId { get; set; }

    public string? SubType { get; set; }

    public string? GroupId { get; set; }

    public int XpReward { get; set; }

    public CurrencyRewardData[]? CurrencyRewards { get; set; }
}
