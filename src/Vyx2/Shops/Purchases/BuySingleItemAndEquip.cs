using Vyx2.Avatars;
using Vyx2.Rewards;

namespace Vyx2.Shops;

/// <summary>Buys one item and puts it on the avatar. If the player lacks money or membership, he is offered that instead.</summary>
public static class BuySingleItemAndEquip
{
    public static async Task Execute(VYXItemRelation item)
    {
        if (PurchaseGates.CurrentBasket().IsBuying || !PurchaseGates.Pass(item))
            return;

        // Set before the purchase, because the message about the earned fame may arrive before the purchase is confirmed.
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
