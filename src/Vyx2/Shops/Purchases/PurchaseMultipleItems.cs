using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Buys through a basket of its own, so that the one of the shop stays as it is.</summary>
public static class PurchaseMultipleItems
{
    /// <summary>Null where the player lacks the membership or the money, and empty where the shop refuses.</summary>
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
