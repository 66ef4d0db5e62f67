namespace Zephra.Shops;

/// <param name="Amount">The price in hundredths of the currency, such as cents.</param>
public record struct OfferCost(int Amount, string? Formatted, string? Currency);
