namespace Vyx2.Rewards;

/// <summary>The sum of several rows of the reward centre.</summary>
public readonly record struct ClaimedReward(int Fame, int Coins, int Diamonds)
{
    public static ClaimedReward Sum(IReadOnlyCollection<RewardCenterRendererViewModel> entries) => new(
        entries.Sum(entry => entry.XpReward), entries.Sum(entry => entry.SoftCurrencyReward), entries.Sum(entry => entry.HardCurrencyReward));
}
