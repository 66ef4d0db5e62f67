namespace Zephra.Rewards;

/// <summary>All points and currency that wait for the player for one reason.</summary>
public interface IProgressionCollect : ICollect
{
    int XpReward { get; }

    int HardCurrencyReward { get; }

    int SoftCurrencyReward { get; }

    /// <summary>The single grants, as far as their pages are loaded.</summary>
    List<IProgressionChildren> Children { get; }

    string? ChildGroupId { get; }
}
