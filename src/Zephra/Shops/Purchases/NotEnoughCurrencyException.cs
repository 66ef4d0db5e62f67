/*
 * PurchaseItemsRequest throws this on status 402; the constructor used decides whether Currency or
 * Items is filled.
 */
namespace Zephra.Shops;

public sealed class NotEnoughCurrencyException : PurchaseException
{
    public NotEnoughCurrencyException(string currency)
        : base(currency)
    {
    }

    public NotEnoughCurrencyException(IReadOnlyList<ItemPurchaseData> items)
        : base(items)
    {
    }
}
