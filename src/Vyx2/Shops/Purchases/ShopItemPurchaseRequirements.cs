using Vyx2.Account;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Checks whether the player can buy an item, before the request is sent to the server.</summary>
public static class ShopItemPurchaseRequirements
{
    private static bool IsMember => Current.Profile?.IsMember == true;

    public static bool VipGatingCheck(IItemRelation item) => IsMember || !IsVip(item);

    /// <summary>Checks whether membership allows the purchase. Also returns the first currency that the player lacks for VIP items.</summary>
    public static (bool Allowed, string? Currency, decimal Amount) VipGatingCheck(IReadOnlyList<IItemRelation> items)
    {
        if (!items.Any(IsVip))
            return (true, null, 0m);

        var wallet = DataModels.Get<Wallet>();
        foreach (var currency in (string[])["hard", "soft"])
        {
            var total = items.Where(item => item.Listing?.Price?.Currency == currency).Sum(item => item.Listing!.Price!.SalesPrice);
            if (total > wallet.GetAmount(currency))
                return (IsMember, currency, total);
        }

        return (IsMember, null, 0m);
    }

    /// <summary>Returns the item's currency and price if the player cannot pay them; otherwise null.</summary>
    public static (string? Currency, decimal Amount) NotEnoughCurrencyType(IItemRelation item) =>
        item.Listing?.Price is { Currency: { } currency } price && price.SalesPrice > DataModels.Get<Wallet>().GetAmount(currency)
            ? (currency, price.SalesPrice)
            : (null, 0m);

    /// <summary>Returns the first currency of which the player has too little for all items, and the total price in it.</summary>
    public static (string? Currency, int Amount) NotEnoughCurrencyType(IReadOnlyList<IItemRelation> items)
    {
        var totals = new OrderedDictionary<string, int> { ["hard"] = 0, ["soft"] = 0 };
        foreach (var price in items.Select(item => item.Listing?.Price))
        {
            if (price?.Currency is { } currency)
                totals[currency] = totals.GetValueOrDefault(currency) + (int)price.SalesPrice;
        }

        var wallet = DataModels.Get<Wallet>();
        foreach (var (currency, total) in totals)
        {
            if (wallet.GetAmount(currency) < total)
                return (currency, total);
        }

        return (null, 0);
    }

    /// <summary>Whether the item has a colour that is neither its own nor free for everybody.</summary>
    public static bool IsVipColor(IItemRelation item) =>
        item is ZephraItemRelation coloured && coloured.Colors.Except(coloured.OwnColors).Any(color => !Managers.ColorPaletteManager.GetDefaultColorSet().Contains(color));

    private static bool IsVip(IItemRelation item) => item.Listing?.IsVip == true || IsVipColor(item);
}
