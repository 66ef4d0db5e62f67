/*
 * Buys a whole basket in one request, after PurchaseGates has let all its items pass, and
 * publishes success only when as many items came back as were wanted.
 */
using Zephra.Shops;

namespace Vyx2.Shops;

public static class PurchaseAllItemsInBasket
{
    /// <summary>Buys all items in the basket. Returns null if any of them was not bought.</summary>
    public static async Task<IReadOnlyList<VYXItemRelation>?> Execute(BasketModel? basket = null)
    {
        basket ??= PurchaseGates.CurrentBasket();
        var wanted = basket.GetAllModels();
        if (!PurchaseGates.Pass(wanted))
            return null;

        // Matches null as well as an empty list.
        if (await basket.BuyAllItems(CancellationToken.None) is not [_, ..] bought)
        {
            Log.Info("Nothing of the basket was bought: there was nothing in it, or too little money");
            return null;
        }

        // With three items wanted and two returned, the caller gets null and no success event goes
        // out, although two items were bought.
        if (bought.Count != wanted.Length)
        {
            Report.Error("Not everything that was bought is in the inventory");
            return null;
        }

        EventBus.Instance.Publish(new PurchaseSuccessEvent(PurchaseSuccessType.MultipleItems, wanted, bought));
        return [.. bought.Cast<VYXItemRelation>()];
    }
}
