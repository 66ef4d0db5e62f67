using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Shows rewards one after the other.</summary>
public interface IGenericRewardPopups
{
    /// <param name="collectsHandler">Claims the reward; null where there is nothing left to claim.</param>
    /// <param name="popupType">For what the player is rewarded.</param>
    /// <param name="optionalContent">What he gets.</param>
    /// <param name="claimable">Whether he gets it now.</param>
    /// <param name="waitForInitialPopups">Whether what greets him in his first room comes before.</param>
    /// <returns>None where the reward has a popup already. A change of scene or room puts another one in its place.</returns>
    GenericRewardPopup? Open(ICollectsHandler? collectsHandler, GenericRewardPopupType popupType, object? optionalContent, bool claimable, bool waitForInitialPopups);

    /// <summary>Shows things at once, over whatever is there.</summary>
    /// <param name="items">The things that wait for the player.</param>
    /// <param name="headerLocale">The key of the headline.</param>
    /// <param name="collectsKey">Why he gets them; one popup is open for each reason.</param>
    /// <param name="handler">Claims them.</param>
    /// <param name="waitForInitialPopups">Whether other rewards may go on waiting for what greets him in his first room.</param>
    /// <returns>None where the reason has a popup already.</returns>
    UILoadable? Open(IReadOnlyList<IItemCollect> items, string headerLocale, string? collectsKey, ICollectsHandler handler, bool waitForInitialPopups);

    void ShowUnseenAchievements();
}
