namespace Zephra.Shops;

/// <param name="Amount">In hundredths.</param>
public record struct OfferCost(int Amount, string? Formatted, string? Currency);
