/*
 * Requests only progression rewards, under the key that its creator passes in, and shows what
 * arrives in popups of the daily type.
 */
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class DailyGiftCollectsHandler(string collectKey) : CollectsHandler(collectKey)
{
    public override void GetCollects(bool forceUpdate) => RequestProgressionCollects();

    protected override void ProgressionCollectsReceived(List<IProgressionCollect> collects) =>
        OpenPopupsForCurrency(GenericRewardPopupType.reward_daily, collects);
}
