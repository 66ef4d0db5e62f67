using Zephra.Net;

namespace Zephra.Shops;

public sealed class CheckoutOrderResponse : HttpResponseData
{
    public string? PaymentProviderUrl { get; set; }

    public string? PublicTransactionId { get; set; }

    /// <summary>Ties a purchase in a store to its order.</summary>
    public string? TransactionToken { get; set; }
}
