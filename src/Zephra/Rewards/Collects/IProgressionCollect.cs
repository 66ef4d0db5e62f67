namespace Zephra.Rewards;

/// <summary>Points and currency that wait for the player.</summary>
public interface IProgressionCollect
{
    /// <summary>Why the player gets them.</summary>
    string? CollectType { get; }

    int XpReward { get; }

    int HardCurrencyReward { get; }

    int SoftCurrencyReward { get; }

    string? ChildGroupId { get; }
}
