namespace Vyx2.Rewards;

/// <summary>The kinds of rewards that a popup shows. Waiting popups open in the order of these values.</summary>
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
