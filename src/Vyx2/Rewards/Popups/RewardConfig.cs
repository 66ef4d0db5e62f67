namespace Vyx2.Rewards;

/// <summary>What players get for what, as far as the game tells them ahead.</summary>
public sealed class RewardConfig : ConfigAsset
{
    public int DailyReward { get; set; }

    /// <summary>For registering.</summary>
    public int WelcomeReward { get; set; }

    public int AutographFameReward { get; set; } = 25;

    /// <summary>Fame for each diamond that is spent.</summary>
    public int FameRewardByDiamondShopping { get; set; } = 100;

    /// <summary>Fame for each coin that is spent.</summary>
    public int FameRewardByGlintcoinShopping { get; set; } = 1;

    public List<WeeklyRewards> WeeklyRewards { get; set; } = [];
}
