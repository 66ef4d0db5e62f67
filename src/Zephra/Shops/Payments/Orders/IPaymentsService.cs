namespace Zephra.Shops;

/// <summary>Manages the backend orders for purchases in a phone's store.</summary>
public interface IPaymentsService
{
    /// <summary>The gender for which the next order's items are meant; unknown means the buyer's own.</summary>
    PaymentsGender Gender { get; set; }

    /// <summary>Creates an order and gives its id.</summary>
    Task<string> CreateOrder(string offerId, CancellationToken ct);

    Task UpdatePaymentMethod(string orderId, string paymentMethod, CancellationToken ct);

    /// <summary>Checks an order out, and gives the token that the purchase in the store needs.</summary>
    Task<string> CheckoutPaymentOrder(string fennicOrderId, string? paymentProviderOrderReference, CancellationToken ct);

    /// <exception cref="PaymentBackendException">The receipt was not accepted.</exception>
    Task<bool> CallbackPaymentOrder(
        string? receiptPayload, string transactionStatusId, string? googleSignature, string? paymentProviderOrderId, CancellationToken ct);
}
