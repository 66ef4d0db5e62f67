namespace Zephra.Shops;

/// <summary>The products of a phone's store that sell an offer.</summary>
public record struct PspProduct(string? PaymentProviderReference, string? Id, string? IdRecurring, string? IdSale);
