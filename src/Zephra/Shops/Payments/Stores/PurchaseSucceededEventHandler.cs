/*
 * Passes a paid receipt to the backend and then acknowledges the purchase, so that the store stops
 * reporting it. A refusal is reported and may open a popup; unless it asks for a later retry, the
 * purchase is acknowledged too. Any other exception skips the acknowledgement and leaves the
 * purchase pending.
 */
namespace Zephra.Shops;

/// <summary>Sends the receipt to the backend. The store may close the purchase once the backend has accepted or finally refused it.</summary>
public sealed class PurchaseSucceededEventHandler(IPaymentsService payments, IIAPStore store, IEventBus eventBus)
    : IEventHandler<PurchaseSucceededEvent>
{
    /// <summary>
    /// Returns before the backend has answered, as the work runs detached.
    /// </summary>
    public void Execute(PurchaseSucceededEvent e) => Finish(e.ProductId, e.Receipt).Detach($"[Payments] {e.ProductId}");

    private async Task Finish(string productId, Receipt receipt)
    {
        try
        {
            await payments.CallbackPaymentOrder(receipt.Payload, "SUCCESS", receipt.Signature, receipt.TransactionId, CancellationToken.None);
        }
        catch (PaymentBackendException refusal)
        {
            Report.Exception(refusal, $"[Payments] {productId}");
            TriggerIfSameSession(productId, refusal.Reason switch
            {
                PaymentBackendFailureReason.CanNotClaim => new PaymentCantClaimPopupOpenEvent(),
                PaymentBackendFailureReason.ProfileCanNotBuy => new PaymentProfileCantBuyProductPopupOpenEvent(productId),
                PaymentBackendFailureReason.ShouldRetryLater => new PaymentRetryLaterPopupOpenEvent(),
                _ => null,
            });
            // Without an acknowledgement the store reports the purchase again, which sends the
            // receipt once more.
            if (refusal.Reason == PaymentBackendFailureReason.ShouldRetryLater)
                return;
        }

        await store.AcknowledgePurchase(productId, CancellationToken.None);
    }

    /// <summary>
    /// Refusals of purchases from an earlier run open no popup, since the player isn't waiting for
    /// them now.
    /// </summary>
    private void TriggerIfSameSession(string productId, EventBase? popup)
    {
        if (popup is not null && store.WasBegunInThisRun(productId))
            eventBus.Publish(popup);
    }
}
