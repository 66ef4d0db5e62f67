/*
 * Opens reward popups filled with sample rewards. The public methods for points and items go
 * through Show, which starts the offline framework and opens the popup at once. Gift takes the
 * asynchronous path through ShowGift, since the particles manager has to be initialised first.
 */
using Gallery.Offline;
using Vyx2.Hud;
using Vyx2.Rewards;
using Zephra.Core;
using Zephra.Rewards;

namespace Gallery.Pages;

/// <summary>The reward popups that play does not reach yet.</summary>
internal static class RewardPages
{
    private static ProgressionCollect Points => new() { SoftCurrencyReward = 250, HardCurrencyReward = 5, XpReward = 40 };

    public static void Daily() => Show(GenericRewardPopupType.reward_daily, Points);

    public static void Weekly() => Show(GenericRewardPopupType.reward_weekly, new ItemCollect { ItemTemplateLookupId = "headwear_beret" });

    public static void General() => Show(GenericRewardPopupType.general_reward, Points);

    public static void Competition() => Show(GenericRewardPopupType.competition_reward, Points);

    /// <summary>
    /// Returns before the popup appears; the task runs on by itself, detached with a message for
    /// its failure.
    /// </summary>
    public static void Gift() => ShowGift().Detach("The gift was not shown");

    private static void Show(GenericRewardPopupType type, object content)
    {
        OfflineFramework.Start();
        GenericRewardPopup.Open(new PopupReward(null, type, content, Claimable: true));
    }

    private static async Task ShowGift()
    {
        // Comes first, because the next lines already use the managers.
        OfflineFramework.Start();
        await Managers.ParticlesManager.InitializeAsync();
        var gift = new GiftPickupConfig.GiftPickupItem { PopupData = new PopupData { GiftLabelSprite = "gift_label" } };
        UIFactory.CreateGiftPickupPopup(gift, new Reward { State = TimeLimitedRewardsState.Active }, null, null, isTimeLimitedReward: true, showAtStart: true, "VYX2_GIFTS_YOURGIFT");
    }
}
