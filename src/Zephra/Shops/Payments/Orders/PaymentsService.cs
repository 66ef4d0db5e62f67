/*
 * Leads an order through the backend: CreateOrder gives its id, the payment method can then be
 * set, the checkout gives a token for the store, and the callback hands in the receipt. Each step
 * sends its own request and turns an unsuccessful answer into an exception. The gender is the only
 * state kept between calls, and CreateOrder reads it, so it must be set before.
 */
namespace Zephra.Shops;

public sealed class PaymentsService : IPaymentsService
{
    public PaymentsService(IEventBus eventBus) => eventBus.BindToEvent<LogoutEvent>(ForgetGender);

    public PaymentsGender Gender { get; set; }

    public async Task<string> CreateOrder(string offerId, CancellationToken ct)
    {
        var order = await new CreateOrderRequest(offerId, (int)Gender).TrySend(ct);
        // A success without an order id is treated as a failure too.
        return order is { Success: true, OrderId: { } id } ? id : throw new ServiceException(order?.ErrorMessage ?? "");
    }

    public async Task UpdatePaymentMethod(string orderId, string paymentMethod, CancellationToken ct)
    {
        if (!await new UpdatePaymentMethodRequest(orderId, paymentMethod).TrySend(ct))
            throw new ServiceException("Failed to update Payment Method");
    }

    public async Task<string> CheckoutPaymentOrder(string fennicOrderId, string? paymentProviderOrderReference, CancellationToken ct)
    {
        var checkout = await new CheckoutOrderRequest(fennicOrderId, paymentProviderOrderReference).TrySend(ct);
        // A refused checkout also ends here, because OrderRequest then gives an empty response
        // without ids. The transaction id is required although only the token is returned.
        if (string.IsNullOrEmpty(checkout?.PublicTransactionId))
            throw Missing(nameof(checkout.PublicTransactionId));
        return string.IsNullOrEmpty(checkout.TransactionToken) ? throw Missing(nameof(checkout.TransactionToken)) : checkout.TransactionToken;

        ServiceException Missing(string part) =>
            new($"[Payment] Failed to Checkout an order from backend. {fennicOrderId} - {paymentProviderOrderReference}. Reason: {part} is missing.");
    }

    /// <summary>
    /// Gives true or throws, and never gives false.
    /// </summary>
    public async Task<bool> CallbackPaymentOrder(
        string? receiptPayload, string transactionStatusId, string? googleSignature, string? paymentProviderOrderId, CancellationToken ct)
    {
        // Without any answer the failure is an unexplained one, which ErrorTranslator maps to
        // ShouldRetryLater.
        var answer = await new CallbackOrderV2Request(receiptPayload, transactionStatusId, googleSignature, paymentProviderOrderId).TrySend(ct)
            ?? CallbackOrderV2Request.Unexplained;
        return answer.Success ? true : throw new PaymentBackendException(ErrorTranslator.Translate(answer), $"{answer.ErrorType} | {answer.Message}");
    }

    /// <summary>
    /// Keeps one player's choice from reaching the next player's orders; other types of logout
    /// event leave it as it is.
    /// </summary>
    private void ForgetGender(LogoutEvent e)
    {
        if (e.Type == LogoutEventType.LOGGED_OUT)
            Gender = PaymentsGender.Unknown;
    }
}
