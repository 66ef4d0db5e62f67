/*
 * Turns the backend's notice of a finished transaction into a PaymentEvent, after marking the
 * payment as no longer in progress. Purchases and renewals also clear the package cache and may
 * send an analytics event; redeemed codes do neither. Other transaction kinds change nothing.
 */
using Zephra.Analytics;
using Zephra.Net;

namespace Zephra.Shops;

public static class PaymentCompleteHandler
{
    public static void OnPaymentComplete(PresenceNotificationPaymentPayload payment)
    {
        switch (payment.TransactionKind)
        {
            case TransactionCompleteType.TRANSACTION_COMPLETE_PURCHASE or TransactionCompleteType.TRANSACTION_COMPLETE_RENEWAL:
                // Reload the packages, because the offers depend on what the player has bought.
                ServiceLocator.GetInstance<ICacheProvider>().SessionCache.ClearRegion(PaymentCacheConstant.REGION);
                // Published after the cache is cleared, because PaymentEventHandler sets up the
                // packages again in answer and should not meet the old records.
                Complete(PaymentEventType.PURCHASE_COMPLETE, payment);
                HandleAnalytics(payment);
                break;
            case TransactionCompleteType.TRANSACTION_COMPLETE_REDEEM:
                Complete(PaymentEventType.REDEEM_COMPLETE, payment);
                break;
        }
    }

    public static void HandleAnalytics(PresenceNotificationPaymentPayload payment)
    {
        if (payment.ProductContentType is not (OfferType.TopUp or OfferType.VIPPackage))
            return;

        // A missing product id is sent as an empty string, so the event still goes out.
        var step = AnalyticsPayload.ConfigurePathEvent("vip", payment.ProductId ?? "", "purchase_sucessful", "client_zephra");
        EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.SEND, step));
    }

    private static void Complete(PaymentEventType type, PresenceNotificationPaymentPayload payment)
    {
        // Stored before the event is published, so that its subscribers already find the payment
        // finished.
        new PaymentState(InProgress: false).Store();
        EventBus.Instance.Publish(new PaymentEvent(type, new PaymentCompletePayload(payment)));
    }
}
