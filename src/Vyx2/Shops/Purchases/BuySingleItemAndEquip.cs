using Vyx2.Analytics;
using Vyx2.Avatars;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Buys one thing and puts it on, or tells the player what he lacks.</summary>
public static class BuySingleItemAndEquip
{
    public static async Task Execute(VYXItemRelation item)
    {
        if (PassesGates(item))
            await BuyAndEquip(item);
    }

    /// <summary>Where the player lacks the membership or the money, it offers him that.</summary>
    internal static bool PassesGates(VYXItemRelation item)
    {
        if (!ShopItemPurchaseRequirements.VipGatingCheck(item))
        {
            var price = item.Listing?.Price;
            EventBus.Instance.Publish(new BuyVipGatingEvent(BuyVipGatingEventType.BUY_VIP_ITEM_NON_VIP, price?.Currency == Currencies.Soft, price?.SalesPrice));
            QuillfenPathEventHandler.SendVipGatePathShopToVIP();
            return false;
        }

        if (ShopItemPurchaseRequirements.NotEnoughCurrencyType(item) is ({ } currency, var amount))
        {
            EventBus.Instance.Publish(new BuyVipGatingEvent(BuyVipGatingEventType.NOT_ENOUGH_CURRENCY, currency == Currencies.Soft, amount));
            QuillfenPathEventHandler.SendCurrencyGatePathShopToVIP(currency);
            return false;
        }

        return true;
    }

    internal static async Task BuyAndEquip(VYXItemRelation item)
    {
        var basket = Managers.GlobalValuesManager.Get<CurrentBasket, BasketModel>() ?? throw new InvalidOperationException("No shop is open.");
        if (await basket.BuyItem(item, CancellationToken.None) is [var bought, ..])
            AddAvatarItemModelToAvatar.Add(bought);
        else
            Log.Info("Something went wrong (Not enough money?)");
    }
}
