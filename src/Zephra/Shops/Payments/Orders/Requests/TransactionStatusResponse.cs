/*
 * Brings a transaction's state; after a refusal it is 0, which has no name.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class TransactionStatusResponse : HttpResponseData
{
    public TransactionState TransactionState { get; set; }
}
