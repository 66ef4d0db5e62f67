namespace Zephra.Net;

/// <summary>What a payment provider calls a product.</summary>
public sealed class IAPPspProductId
{
    public long? PaymentProviderReference { get; set; }

    public string? Id { get; set; }

    public string? IdRecurring { get; set; }

    public string? IdSale { get; set; }
}
