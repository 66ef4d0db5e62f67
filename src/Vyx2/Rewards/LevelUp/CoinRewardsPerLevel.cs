namespace Vyx2.Rewards;

/// <summary>The coins that the popup shows for each level. The backend pays them, so both must have the same numbers.</summary>
public sealed class CoinRewardsPerLevel : ConfigAsset
{
    public int CoinRewardAtLevel2 { get; set; } = 100;

    public int CoinRewardAtLevel3 { get; set; } = 750;

    public int CoinRewardAtLevel4 { get; set; } = 1000;

    public int CoinRewardAtLevel5 { get; set; } = 1200;

    public int CoinRewardAtLevel6 { get; set; } = 1300;

    public int CoinRewardAtLevel7 { get; set; } = 1500;

    public int CoinRewardAtLevel8Plus { get; set; } = 1500;

    public int GetGlintCoinRewardAmountAtLevel(int level) => level switch
    {
        2 => CoinRewardAtLevel2,
        3 => CoinRewardAtLevel3,
        4 => CoinRewardAtLevel4,
        5 => CoinRewardAtLevel5,
        6 => CoinRewardAtLevel6,
        7 => CoinRewardAtLevel7,
        _ => CoinRewardAtLevel8Plus,
    };
}
