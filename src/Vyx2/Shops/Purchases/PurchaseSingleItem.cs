using Zephra.Shops;

namespace Vyx2.Shops;

public static class PurchaseSingleItem
{
    /// <summary>Null where the player lacks the membership or the money. It fails where the shop refuses, which the basket has told him by then.</summary>
    public static async Task<VYXItemRelation?> Execute(VYXItemRelation itemRelation, CancellationToken token, BasketModel? basket = null)
    {
        basket ??= PurchaseGates.CurrentBasket();
        if (!PurchaseGates.Pass(itemRelation))
            return null;
        if (await basket.BuyItem(itemRelation, token) is not [VYXItemRelation bought, ..])
            throw new UnknownPurchaseException([itemRelation.GenerateItemPurchaseData()]);

        EventBus.Instance.Publish(new PurchaseSuccessEvent(PurchaseSuccessType.SingleItem, [itemRelation], [bought]));
        return bought;
    }
}
