namespace Zephra.Rewards;

/// <summary>All experience and currency that wait for the player for the same reason.</summary>
public interface IProgressionCollect : ICollect
{
    int XpReward { get; }

    int HardCurrencyReward { get; }

    int SoftCurrencyReward { get; }

    /// <summary>The single grants, as far as their pages have been loaded.</summary>
    List<IProgressionChildren> Children { get; }

    /// <summary>The number of all single grants, including those whose pages have not been loaded.</summary>
    int ChildCount { get; }

    string? ChildGroupId { get; }
}
