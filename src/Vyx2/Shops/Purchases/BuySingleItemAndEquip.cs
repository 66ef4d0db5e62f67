using Vyx2.Avatars;
using Vyx2.Rewards;

namespace Vyx2.Shops;

/// <summary>Buys one thing and puts it on, or tells the player what he lacks.</summary>
public static class BuySingleItemAndEquip
{
    public static async Task Execute(VYXItemRelation item)
    {
        if (PurchaseGates.CurrentBasket().IsBuying || !PurchaseGates.Pass(item))
            return;

        // The notice of the fame may come before the answer to the purchase.
        var (glintCoins, diamonds) = item.GetGlintCoinAndDiamondPrices();
        SpecialEffectMovement.Instance.SetDataForShopping(WardrobeLayout.Id, null, glintCoins, diamonds);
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
