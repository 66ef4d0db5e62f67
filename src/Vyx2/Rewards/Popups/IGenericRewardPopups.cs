using Zephra.Rewards;
using Zephra.UI;

namespace Vyx2.Rewards;

/// <summary>Shows the player what he gets.</summary>
public interface IGenericRewardPopups
{
    /// <summary>Shows a reward when it has its turn, unless the player has claimed it elsewhere by then. Ends when he is done with it.</summary>
    Task Announce(PopupReward reward, NoticeKind kind = NoticeKind.Reward);

    /// <summary>The same for all things that wait for him for one reason.</summary>
    /// <param name="collectsKey">The reason.</param>
    /// <param name="headerLocale">The key of the headline.</param>
    Task Announce(string? collectsKey, string headerLocale);

    /// <summary>Shows things at once, since the player has asked for them.</summary>
    /// <param name="items">The things that wait for the player.</param>
    /// <param name="headerLocale">The key of the headline.</param>
    /// <param name="collectsKey">Why he gets them; one popup is open for each reason.</param>
    /// <param name="handler">Claims them.</param>
    /// <returns>None where the reason has a popup already.</returns>
    UILoadable? Open(IReadOnlyList<IItemCollect> items, string headerLocale, string? collectsKey, ICollectsHandler handler);

    void ShowUnseenAchievements();
}
