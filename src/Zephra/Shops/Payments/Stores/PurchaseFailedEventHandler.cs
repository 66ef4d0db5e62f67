/*
 * Reports each failed purchase and then opens the popup that matches its translated reason, if
 * there is one.
 */
namespace Zephra.Shops;

public sealed class PurchaseFailedEventHandler(IIAPStore store, IEventBus eventBus) : IEventHandler<PurchaseFailedEvent>
{
    public void Execute(PurchaseFailedEvent e)
    {
        Report.Error($"[Payments] Failed to purchase because {e.Exception.Reason}. Message: {e.Exception.Message}", e.ProductId);
        // An Unknown failure opens a popup only if the purchase was begun in this run; one left
        // from an earlier run is just reported. NoFeedback falls to the last case and stays
        // silent.
        EventBase? popup = e.Exception.Reason switch
        {
            PaymentStoreFailureReason.PurchaseInProgress => new PaymentExistingPurchasePendingPopupOpenEvent(),
            PaymentStoreFailureReason.PurchasingNotAllowed => new PaymentPurchasingUnavailablePopupOpenEvent(),
            PaymentStoreFailureReason.PaymentDeclined => new PaymentDeclinedPopupOpenEvent(),
            PaymentStoreFailureReason.PurchaseFailed => new PaymentSignatureInvalidPopupOpenEvent(),
            PaymentStoreFailureReason.Unknown when store.WasBegunInThisRun(e.ProductId) => new PaymentUnknownMobileErrorPopupOpenEvent(),
            _ => null,
        };
        if (popup is not null)
            eventBus.Publish(popup);
    }
}
