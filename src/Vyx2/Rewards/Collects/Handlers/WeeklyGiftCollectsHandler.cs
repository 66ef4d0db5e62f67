/*
 * Requests only items for the weekly gift and opens a separate popup for each, so an empty list
 * opens none.
 */
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class WeeklyGiftCollectsHandler() : CollectsHandler(CollectTypeConstants.WeeklyGiftCollectsKey)
{
    public override void GetCollects(bool forceUpdate) => RequestItemCollects(forceUpdate);

    protected override void ItemCollectsReceived(List<IItemCollect> collects) =>
        collects.ForEach(item => OpenPopup(GenericRewardPopupType.reward_weekly, item));
}
