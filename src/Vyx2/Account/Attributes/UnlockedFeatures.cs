namespace Vyx2.Account;

/// <summary>The features that were hidden at first and are now shown to the player.</summary>
public sealed class UnlockedFeatures
{
    public bool RewardCenter { get; set; }

    public bool GiftCenter { get; set; }
}
