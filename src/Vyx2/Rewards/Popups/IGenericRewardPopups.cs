using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Shows rewards in popups.</summary>
public interface IGenericRewardPopups
{
    /// <summary>Shows a reward when its turn has come, unless the player has already claimed it elsewhere. Ends when the popup is closed.</summary>
    Task Announce(PopupReward reward, NoticeKind kind = NoticeKind.Reward);

    /// <summary>Shows all items that wait for one reason, when their turn has come.</summary>
    /// <param name="collectsKey">The reason.</param>
    /// <param name="headerLocale">The text key of the headline.</param>
    Task Announce(string? collectsKey, string headerLocale);

    /// <summary>Shows items at once, because the player has asked for them.</summary>
    /// <param name="items">The items that wait for the player.</param>
    /// <param name="headerLocale">The text key of the headline.</param>
    /// <param name="collectsKey">The reason for the items. Only one popup can be open for each reason.</param>
    /// <param name="handler">Claims the items.</param>
    /// <returns>The popup; null if there already is one for this reason.</returns>
    UILoadable? Open(IReadOnlyList<IItemCollect> items, string headerLocale, string? collectsKey, ICollectsHandler handler);

    void ShowUnseenAchievements();
}
