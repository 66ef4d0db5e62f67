namespace Vyx2.Rewards;

/// <summary>The order is that in which waiting popups come.</summary>
public enum GenericRewardPopupType
{
    none = 0,
    reward_welcome = 1,
    reward_daily = 2,
    reward_weekly = 3,
    general_reward = 4,
    achievement = 5,
    itemCollectsPopup = 6,
    redeem_code = 7,
    competition_reward = 8,
}
