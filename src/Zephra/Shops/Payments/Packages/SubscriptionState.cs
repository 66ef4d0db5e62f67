namespace Zephra.Shops;

/// <summary>How a subscription on offer compares with the one that the player has.</summary>
public enum SubscriptionState
{
    Default = 0,
    Disabled = 1,
    Active = 2,
    ActiveOtherGame = 3,
    Upgradable = 4,
}
