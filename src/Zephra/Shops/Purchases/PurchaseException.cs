namespace Zephra.Shops;

/// <summary>A purchase or an exchange of currencies has failed.</summary>
public abstract class PurchaseException : Exception
{
    private protected PurchaseException(string currency) => Currency = currency;

    private protected PurchaseException(IReadOnlyList<ItemPurchaseData> items) => Items = items;

    /// <summary>The currency that the player wanted to pay with in an exchange; null for a purchase.</summary>
    public string? Currency { get; }

    /// <summary>The items that the player wanted to buy; empty for an exchange.</summary>
    public IReadOnlyList<ItemPurchaseData> Items { get; } = [];
}
