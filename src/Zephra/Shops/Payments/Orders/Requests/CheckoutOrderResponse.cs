using Zephra.Net;

namespace Zephra.Shops;

public sealed class CheckoutOrderResponse : HttpResponseData
{
    public string? PaymentProviderUrl { get; set; }

    public string? PublicTransactionId { get; set; }

    /// <summary>Links the purchase in the store to this order.</summary>
    public string? TransactionToken { get; set; }
}
