namespace Zephra.Rewards;

/// <summary>One of the grants that an <see cref="IProgressionCollect"/> sums up.</summary>
public interface IProgressionChildren : ICollect
{
    string? SubType { get; }

    string? ContentId { get; }

    string? GroupId { get; }

    string? Guid { get; }

    string? SenderId { get; }

    int XpReward { get; }

    List<CurrencyReward> CurrencyRewards { get; }

    int HardCurrencyReward { get; }

    int SoftCurrencyReward { get; }
}
