using Zephra.Shops;

namespace Vyx2.Shops;

public static class PurchaseAllItemsInBasket
{
    /// <summary>Null unless everything was bought.</summary>
    public static async Task<IReadOnlyList<VYXItemRelation>?> Execute(BasketModel? basket = null)
    {
        basket ??= PurchaseGates.CurrentBasket();
        var wanted = basket.GetAllModels();
        if (!PurchaseGates.Pass(wanted))
            return null;

        if (await basket.BuyAllItems(CancellationToken.None) is not [_, ..] bought)
        {
            Log.Info("BuyMultipleItemsAndEquip.execute - No item was bought, you might not have money OR there was no item to buy");
            return null;
        }

        if (bought.Count != wanted.Length)
        {
            Report.Error(
                "BuyMultipleItemsAndEquip.execute - There is an amount discrepancy between what you own and what you have in your inventory");
            return null;
        }

        EventBus.Instance.Publish(new PurchaseSuccessEvent(PurchaseSuccessType.MultipleItems, wanted, bought));
        return [.. bought.Cast<VYXItemRelation>()];
    }
}
