using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Shows the items that came with a purchase.</summary>
public sealed class PurchasedItemsCollectsHandler() : CollectsHandler(CollectTypeConstants.PackageBundleItemCollectKey)
{
    private string headerLocalKey = "PURCHASE_DETAILS_ITEMS";

    public void SetHeaderLocalKey(string localKey) => headerLocalKey = localKey;

    public override void GetCollects(bool forceUpdate) => RequestItemCollects(forceUpdate);

    /// <summary>Loads the next page and shows its items, if there are any.</summary>
    public void TryGetMoreItemCollects() => ShowNextPage().Detach("The player does not see the rest of what he has bought");

    protected override void ItemCollectsReceived(List<IItemCollect> collects) => OpenItemPopup(FirstDelivery(collects), headerLocalKey);

    private async Task ShowNextPage() => ReceiveItems(await Collects.GetMoreItemCollectsByType(GetCollectsKey(), Session));
}
