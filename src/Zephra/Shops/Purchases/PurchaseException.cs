namespace Zephra.Shops;

/// <summary>The backend sells or exchanges nothing for this player.</summary>
public abstract class PurchaseException : Exception
{
    private protected PurchaseException(string currency) => Currency = currency;

    private protected PurchaseException(IReadOnlyList<ItemPurchaseData> items) => Items = items;

    /// <summary>What he wanted to exchange; null for a purchase.</summary>
    public string? Currency { get; }

    /// <summary>What he wanted to buy.</summary>
    public IReadOnlyList<ItemPurchaseData> Items { get; } = [];
}
