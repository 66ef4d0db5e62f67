namespace Zephra.Shops;

/// <summary>The player does not have enough of a currency other than coins and diamonds, such as that of a season.</summary>
public sealed class NotEnoughUnknownCurrencyEvent(string currencyName, decimal price) : EventBase
{
    public string CurrencyName { get; } = currencyName;

    public decimal Price { get; } = price;
}
