namespace Vyx2.Rewards;

/// <summary>The amounts of those rewards that the game shows before the backend has paid them.</summary>
public sealed class RewardConfig : ConfigAsset
{
    public int DailyReward { get; set; }

    /// <summary>The coins for registering.</summary>
    public int WelcomeReward { get; set; }

    public int AutographFameReward { get; set; } = 25;

    /// <summary>Fame for each diamond that is spent.</summary>
    public int FameRewardByDiamondShopping { get; set; } = 100;

    /// <summary>Fame for each coin that is spent.</summary>
    public int FameRewardByGlintcoinShopping { get; set; } = 1;

    public List<WeeklyRewards> WeeklyRewards { get; set; } = [];
}
