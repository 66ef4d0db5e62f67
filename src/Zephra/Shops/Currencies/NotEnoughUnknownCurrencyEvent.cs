namespace Zephra.Shops;

/// <summary>The player cannot pay with a currency that only exists for a season.</summary>
public sealed class NotEnoughUnknownCurrencyEvent(string currencyName, decimal price) : EventBase
{
    public string CurrencyName { get; } = currencyName;

    public decimal Price { get; } = price;
}
