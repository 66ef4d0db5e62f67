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

    /// <summary>True if the service did not clearly refuse: the player may have paid, in this call or in an earlier one without an answer.</summary>
    public bool MayOwnItems { get; init; }
}
