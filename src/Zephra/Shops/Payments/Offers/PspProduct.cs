namespace Zephra.Shops;

/// <summary>The ids under which a phone's store sells an offer.</summary>
public record struct PspProduct(string? PaymentProviderReference, string? Id, string? IdRecurring, string? IdSale);
