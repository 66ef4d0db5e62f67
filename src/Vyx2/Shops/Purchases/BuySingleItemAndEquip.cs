using Vyx2.Avatars;

namespace Vyx2.Shops;

/// <summary>Buys one thing and puts it on, or tells the player what he lacks.</summary>
public static class BuySingleItemAndEquip
{
    public static async Task Execute(VYXItemRelation item)
    {
        if (PurchaseGates.Pass(item))
            await BuyAndEquip(item);
    }

    internal static async Task BuyAndEquip(VYXItemRelation item)
    {
        if (await PurchaseGates.CurrentBasket().BuyItem(item, CancellationToken.None) is [var bought, ..])
            AddAvatarItemModelToAvatar.Add(bought);
        else
            Log.Info("Something went wrong (Not enough money?)");
    }
}
