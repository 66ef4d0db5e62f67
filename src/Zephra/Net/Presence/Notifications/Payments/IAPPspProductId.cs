namespace Zephra.Net;

/// <summary>A product's id at one payment provider.</summary>
public sealed class IAPPspProductId
{
    public long? PaymentProviderReference { get; set; }

    public string? Id { get; set; }

    public string? IdRecurring { get; set; }

    public string? IdSale { get; set; }
}
