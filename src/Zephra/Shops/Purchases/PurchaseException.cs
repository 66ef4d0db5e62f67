namespace Zephra.Shops;

/// <summary>The backend sells or exchanges nothing for this player.</summary>
public abstract class PurchaseException : Exception
{
    private protected PurchaseException(string currency) => Currency = currency;

    /// <summary>What he wanted to pay with.</summary>
    public string Currency { get; }

    /// <summary>What he wanted to buy.</summary>
    public IReadOnlyList<ItemPurchaseData> Items { get; init; } = [];
}

public sealed class NotEnoughCurrencyException(string currency) : PurchaseException(currency);

public sealed class UnknownPurchaseException(string currency) : PurchaseException(currency);
