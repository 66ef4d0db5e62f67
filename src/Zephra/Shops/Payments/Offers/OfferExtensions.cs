/*
 * Turns an offer from the service into the PackageData from which packages are built.
 * ToPackageData is the way in: GetContents adds up the bundled items by their reference, and
 * GetSale works out what is reduced or added. The contents include bonuses, while the currency
 * amounts in the sale leave them out, so that the two can be compared. Items whose reference is
 * not one of the currency or VIP constants become item rewards.
 */
namespace Zephra.Shops;

public static class OfferExtensions
{
    /// <summary>
    /// These references are compared exactly, including case, with the ItemReference of each
    /// bundled item.
    /// </summary>
    public const string REFERENCE_TYPE_DAYS_VIP = "DaysVip";
    public const string REFERENCE_TYPE_DAYS_VIP_BONUS = "DaysVipBonus";
    public const string REFERENCE_TYPE_SOFT_CURRENCY = "SoftCurrency";
    public const string REFERENCE_TYPE_HARD_CURRENCY = "HardCurrency";
    public const string REFERENCE_TYPE_SOFT_CURRENCY_BONUS = "SoftCurrencyBonus";
    public const string REFERENCE_TYPE_HARD_CURRENCY_BONUS = "HardCurrencyBonus";

    /// <summary>A bonus that members always get, so it does not count as a sale.</summary>
    private const string VipCurrencyBonus = "VipCurrencyBonus";

    /// <summary>
    /// The price changes from hundredths to whole units by decimal division, so 999 becomes exactly
    /// 9.99.
    /// </summary>
    public static PackageData ToPackageData(this Offer offer)
    {
        var items = offer.Content.BundledItems ?? [];
        var sale = GetSale(offer, items);
        // Only the first store product counts. A null or empty list leaves the default, which
        // makes the StoreId below fall back to the offer's own id.
        var product = offer.PspProductIds is [var first, ..] ? new StoreProduct(first.Id, first.IdSale) : default;
        // The sale must be known before StoreId is chosen: a product with ids "a" and sale id "b"
        // gives "b" during a sale and "a" otherwise, or also "a" during a sale if the sale id is
        // empty.
        return new PackageData
        {
            Id = offer.Id,
            GameProductId = offer.GameProductId,
            IsSubscription = offer.AutoRenewableSubscription == true,
            Cost = new Price(offer.Cost.Amount / 100m, offer.Cost.Currency, offer.Cost.Formatted),
            Content = GetContents(offer.Content, items),
            Description = offer.Description,
            ExpirationTime = offer.ExpirationTime.UtcDateTime,
            StoreProduct = product,
            Sale = sale,
            VipRestricted = offer.VipRestricted == true,
            StoreId = product == default ? offer.Id : sale.HasAnySale && !string.IsNullOrEmpty(product.ProductIdSale) ? product.ProductIdSale : product.ProductId,
        };
    }

    /// <summary>
    /// Base and bonus amounts are merged: 100 SoftCurrency and 20 SoftCurrencyBonus give 120 here,
    /// while GetSale reports 100.
    /// </summary>
    private static Contents GetContents(OfferContent content, List<BundledItem> items) => new()
    {
        Id = content.Id,
        Name = content.Name,
        Type = content.Type,
        SoftCurrency = Sum(items, REFERENCE_TYPE_SOFT_CURRENCY, REFERENCE_TYPE_SOFT_CURRENCY_BONUS),
        HardCurrency = Sum(items, REFERENCE_TYPE_HARD_CURRENCY, REFERENCE_TYPE_HARD_CURRENCY_BONUS),
        VipDays = Sum(items, REFERENCE_TYPE_DAYS_VIP, REFERENCE_TYPE_DAYS_VIP_BONUS),
        Rewards = [.. items.Where(IsItem).Select(item => new ItemReward(item.ItemReference, item.Variant, item.Amount))],
    };

    private static Sale GetSale(Offer offer, List<BundledItem> items)
    {
        // The two kinds of sale are independent flags, so an offer can have both. Without IsOnSale
        // neither is set, even if the prices differ.
        var type = SaleType.None;
        if (offer.IsOnSale && offer.Cost.Amount != offer.StandardCost.Amount)
            type |= SaleType.PriceSale;
        if (offer.IsOnSale && items.Exists(item => IsCurrencyBonus(item) && item.Variant != VipCurrencyBonus))
            type |= SaleType.ResourcesSale;

        return new Sale(
            offer.PricingStrategyName,
            type,
            offer.StandardCost.Formatted,
            Sum(items, REFERENCE_TYPE_SOFT_CURRENCY),
            Sum(items, REFERENCE_TYPE_HARD_CURRENCY),
            items.FindLast(item => item.ItemReference == REFERENCE_TYPE_DAYS_VIP).Amount);
    }

    private static bool IsCurrencyBonus(BundledItem item) => item.ItemReference is REFERENCE_TYPE_SOFT_CURRENCY_BONUS or REFERENCE_TYPE_HARD_CURRENCY_BONUS;

    /// <summary>
    /// A new reference for a currency or for days must be excluded here too, or its items would
    /// also appear as rewards.
    /// </summary>
    private static bool IsItem(BundledItem item) => !IsCurrencyBonus(item) &&
        item.ItemReference is not (REFERENCE_TYPE_DAYS_VIP or REFERENCE_TYPE_DAYS_VIP_BONUS or REFERENCE_TYPE_SOFT_CURRENCY or REFERENCE_TYPE_HARD_CURRENCY);

    /// <summary>
    /// Gives 0 if no item matches, and throws an OverflowException if the total exceeds an int.
    /// </summary>
    private static int Sum(List<BundledItem> items, params string?[] references) =>
        items.Where(item => references.Contains(item.ItemReference)).Sum(item => item.Amount);
}
