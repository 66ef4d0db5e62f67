namespace Vyx2.Account;

/// <summary>What the player has been told of already.</summary>
public sealed class UnlockedFeatures
{
    public bool RewardCenter { get; set; }

    public bool GiftCenter { get; set; }
}
