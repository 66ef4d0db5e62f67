/*
 * Decides whether a purchase may go ahead and, if not, publishes an event offering what is
 * missing. Both Pass overloads check membership before money and stop at the first failure, so one
 * call makes at most one offer. The two Offer methods return false, which Pass hands on as its own
 * result.
 */
using Vyx2.Analytics;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Checks before a purchase whether the player has the required membership and money. If not, offers them to him.</summary>
internal static class PurchaseGates
{
    public static bool Pass(IItemRelation item)
    {
        if (!ShopItemPurchaseRequirements.VipGatingCheck(item))
            return OfferMembership(item.Listing?.Price?.Currency, item.Listing?.Price?.SalesPrice, item);

        // A null currency means that nothing is lacking: the pattern does not match and the result
        // is true. A lacking currency with its price matches, so OfferMoney runs and the result is
        // false.
        return ShopItemPurchaseRequirements.NotEnoughCurrencyType(item) is not ({ } currency, var price) || OfferMoney(currency, price);
    }

    public static bool Pass(IReadOnlyList<IItemRelation> items)
    {
        // The lacking currency is null when the wallet covers the hard and soft totals; the offer
        // then carries an amount of 0.
        if (ShopItemPurchaseRequirements.VipGatingCheck(items) is (false, var lacking, var amount))
            return OfferMembership(lacking, amount, [.. items]);

        return ShopItemPurchaseRequirements.NotEnoughCurrencyType(items) is not ({ } currency, var total) || OfferMoney(currency, total);
    }

    /// <summary>
    /// Throws instead of returning null, so callers use the basket without a check.
    /// </summary>
    public static BasketModel CurrentBasket() =>
        Managers.GlobalValuesManager.Get<CurrentBasket, BasketModel>() ?? throw new InvalidOperationException("No shop is open.");

    private static bool OfferMembership(string? currency, decimal? amount, params IItemRelation[] items)
    {
        // Only listings marked VIP are named, each name once. If an item was stopped just for its
        // colour, the list stays empty and IsForColor becomes true.
        var reserved = items.Where(item => item.Listing?.IsVip == true).Select(item => item.Item.NameResourceIdentifier ?? "").Distinct().ToArray();
        EventBus.Instance.Publish(new BuyVipGatingEvent(BuyVipGatingEventType.BUY_VIP_ITEM_NON_VIP, currency == Currencies.Soft, amount)
        {
            IsForColor = reserved.Length == 0,
            Wanted = string.Join(", ", reserved.Select(name => Managers.LocalizationManager.Translate(name))),
        });
        QuillfenPathEventHandler.SendVipGatePathShopToVIP();
        return false;
    }

    private static bool OfferMoney(string currency, decimal amount)
    {
        // The gating event distinguishes currencies by a single soft-or-not flag, so any third
        // currency needs the event that carries its name.
        if (currency is Currencies.Soft or Currencies.Hard)
            EventBus.Instance.Publish(new BuyVipGatingEvent(BuyVipGatingEventType.NOT_ENOUGH_CURRENCY, currency == Currencies.Soft, amount));
        else
            EventBus.Instance.Publish(new NotEnoughUnknownCurrencyEvent(currency, amount));
        QuillfenPathEventHandler.SendCurrencyGatePathShopToVIP(currency);
        return false;
    }
}
