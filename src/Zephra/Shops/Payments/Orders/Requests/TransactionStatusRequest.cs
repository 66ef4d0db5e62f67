/*
 * Asks for the state of one transaction, using POST without setting a body.
 */
namespace Zephra.Shops;

public sealed class TransactionStatusRequest : OrderRequest<TransactionStatusResponse>
{
    public TransactionStatusRequest(string transactionId)
    {
        SetPath("v2", "payment-transaction", transactionId, "status");
        Request.Verb = "POST";
    }
}
