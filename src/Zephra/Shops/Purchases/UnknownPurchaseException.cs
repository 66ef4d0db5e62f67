namespace Zephra.Shops;

public sealed class UnknownPurchaseException : PurchaseException
{
    public UnknownPurchaseException(string currency)
        : base(currency)
    {
    }

    public UnknownPurchaseException(IReadOnlyList<ItemPurchaseData> items)
        : base(items)
    {
    }

    /// <summary>No clear refusal: the player may have paid, now or in an earlier call whose answer was lost.</summary>
    public bool MayOwnItems { get; init; }
}
