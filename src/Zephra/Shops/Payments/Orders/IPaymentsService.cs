namespace Zephra.Shops;

/// <summary>The orders behind purchases in a phone's store.</summary>
public interface IPaymentsService
{
    /// <summary>Whose items the next order is for. Unknown stands for the buyer's own.</summary>
    PaymentsGender Gender { get; set; }

    /// <summary>Gives the id of the order.</summary>
    Task<string> CreateOrder(string offerId, CancellationToken ct);

    Task UpdatePaymentMethod(string orderId, string paymentMethod, CancellationToken ct);

    /// <summary>Gives the token with which the store's purchase is started.</summary>
    Task<string> CheckoutPaymentOrder(string fennicOrderId, string? paymentProviderOrderReference, CancellationToken ct);

    /// <exception cref="PaymentBackendException">The receipt was not accepted.</exception>
    Task<bool> CallbackPaymentOrder(
        string? receiptPayload, string transactionStatusId, string? googleSignature, string? paymentProviderOrderId, CancellationToken ct);
}
