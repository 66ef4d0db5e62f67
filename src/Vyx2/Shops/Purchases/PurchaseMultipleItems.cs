using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Buys items through a temporary basket, so that the shop's own basket does not change.</summary>
public static class PurchaseMultipleItems
{
    /// <summary>Returns null if the player lacks membership or money, and an empty list if the server refuses the purchase.</summary>
    public static async Task<IReadOnlyList<VYXItemRelation>?> Execute(IReadOnlyList<VYXItemRelation> itemRelations)
    {
        if (!PurchaseGates.Pass(itemRelations))
            return null;

        var basket = new BasketModel(PurchaseGates.CurrentBasket().Id);
        foreach (var item in itemRelations)
            basket.AddModel(item);
        return [.. (await basket.BuyAllItems(CancellationToken.None) ?? []).Cast<VYXItemRelation>()];
    }
}
