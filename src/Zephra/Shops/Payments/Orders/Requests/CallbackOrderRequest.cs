/*
 * Posts a store's receipt to version 1 of the callback, which names the order in its path and
 * takes the public transaction id as additional reference.
 */
namespace Zephra.Shops;

public sealed class CallbackOrderRequest : OrderRequest<CallbackOrderResponse>
{
    public CallbackOrderRequest(
        string fennicOrderId, string publicTransactionId, string receiptPayload, string transactionStatusId, string googleSignature, string? paymentProviderOrderId = null)
    {
        SetPath("v1", "payment-order", fennicOrderId, "callback");
        Request.SetJson("POST", CallbackData.Of(receiptPayload, publicTransactionId, transactionStatusId, googleSignature, paymentProviderOrderId));
    }
}
