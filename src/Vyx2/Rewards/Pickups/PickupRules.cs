/*
 * Answers questions about a gift's reward from the reward's own fields, and sets off the effects
 * that go with opening one. The methods keep no state, so each answer holds only for the moment of
 * the call. The VIP requirement decides both the lock and which daily quest counts, while the
 * recurrence decides whether an offer is reported.
 */
using System.Numerics;
using Vyx2.Analytics;
using Vyx2.Quests;
using Zephra.Rewards;
using Zephra.Shops;

namespace Vyx2.Rewards;

/// <summary>Rules for the reward of a gift that all kinds of gifts share.</summary>
internal static class PickupRules
{
    public const string OnlyVipPopup = "only_vip_daily_gift_popup";

    public static bool IsForMembers(this Reward reward) => reward.Requirements.Contains("VIP");

    public static bool IsLockedForPlayer(this Reward reward) => reward.IsForMembers()
        && !ServiceLocator.GetInstance<IVIPGatingController>().ConditionsMet(VIPGatingEventType.BECOME_VIP_TO_OPEN_DAILY_VIP_GIFTS);

    public static bool IsDaily(this Reward reward) => reward.Recurrence == TimeLimitedRewardsRecurrence.Daily;

    /// <summary>
    /// PickupObjectUIHandler raises Progress before a claim and lowers it again on failure, so
    /// claims under way count as used. A target of 5 with a progress of 3 leaves 2.
    /// </summary>
    public static int PickupsLeft(this Reward reward) => reward.TargetValue - reward.Progress;

    public static void ReportVipOffer(this Reward reward)
    {
        if (reward.IsDaily())
            QuillfenPathEventHandler.Send("vip", OnlyVipPopup);
    }

    public static void CountForDailyQuests(this Reward reward) =>
        EventBus.Instance.Publish(new DailyQuestClientProgressEvent(reward.IsForMembers() ? DailyQuestId.DailyOpenGiftVip : DailyQuestId.DailyOpenGiftNormal));

    /// <summary>Lets the reward fly to the counters. Gives false if it contains nothing that can fly.</summary>
    public static bool FlyFrom(this Reward reward, Vector3 start)
    {
        var (soft, hard, fame, seasonal) = PickupManager.Instance.GetCurrencyAndFameRewardData(reward);
        SpecialEffectMovement.Instance.PlayAnimation(start, fame, soft, hard, otherCurrencies: seasonal);
        return soft != 0 || hard != 0 || fame != 0 || seasonal.Count > 0;
    }
}
