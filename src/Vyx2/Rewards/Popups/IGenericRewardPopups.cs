using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Shows rewards one after the other.</summary>
public interface IGenericRewardPopups
{
    /// <param name="collectsHandler">Claims the reward; null where there is nothing left to claim.</param>
    /// <param name="popupType">For what the player is rewarded.</param>
    /// <param name="optionalContent">What he gets.</param>
    /// <param name="claimable">Whether he gets it now.</param>
    /// <param name="waitForInitialPopups">Whether what greets him in his first room comes before.</param>
    void Open(object? collectsHandler, GenericRewardPopupType popupType, object? optionalContent, bool claimable, bool waitForInitialPopups);

    /// <inheritdoc cref="Open(object?, GenericRewardPopupType, object?, bool, bool)"/>
    /// <param name="items">The things that wait for the player.</param>
    /// <param name="headerLocale">The key of the headline.</param>
    /// <param name="collectsKey">Why he gets them; one popup is open for each reason.</param>
    /// <param name="handler">Claims them.</param>
    /// <param name="waitForInitialPopups">Whether what greets him in his first room comes before.</param>
    void Open(IReadOnlyList<IItemCollect> items, string headerLocale, string? collectsKey, object handler, bool waitForInitialPopups);

    void ShowUnseenAchievements();
}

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
