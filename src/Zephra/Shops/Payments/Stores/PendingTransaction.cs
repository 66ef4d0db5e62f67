namespace Zephra.Shops;

/// <summary>A purchase in a store that is not finalised yet.</summary>
public sealed record PendingTransaction
{
    public string ProductId { get; init; } = "";

    public string TransactionId { get; init; } = "";

    /// <summary>The id of the order at the payment service.</summary>
    public string FennicOrderId { get; init; } = "";

    public string ReceiptPayload { get; init; } = "";

    public string PublicTransactionId { get; init; } = "";

    public string GoogleSignature { get; init; } = "";
}
