/*
 * Requests only items for the given key and passes the whole list to a single OpenItemPopup call.
 */
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class QuestItemCollectsHandler(string key) : CollectsHandler(key)
{
    public override void GetCollects(bool forceUpdate) => RequestItemCollects(forceUpdate);

    protected override void ItemCollectsReceived(List<IItemCollect> collects) => OpenItemPopup(collects, "VYX2_REWARDS_YOURREWARD");
}
