/*
 * Requests items and progression rewards under one key and shows both with the general popup type.
 * Items get one popup each, currency goes to OpenPopupsForCurrency as a whole list, and
 * forceUpdate affects only the items.
 */
using Zephra.Rewards;

namespace Vyx2.Rewards;

public sealed class GeneralGiftCollectsHandler() : CollectsHandler(CollectTypeConstants.GeneralGiftCollectsKey)
{
    public override void GetCollects(bool forceUpdate)
    {
        RequestItemCollects(forceUpdate);
        RequestProgressionCollects();
    }

    protected override void ItemCollectsReceived(List<IItemCollect> collects) =>
        collects.ForEach(item => OpenPopup(GenericRewardPopupType.general_reward, item));

    protected override void ProgressionCollectsReceived(List<IProgressionCollect> collects) =>
        OpenPopupsForCurrency(GenericRewardPopupType.general_reward, collects);
}
