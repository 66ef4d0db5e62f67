using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Turns the backend's notice of a finished transaction into an event.</summary>
public static class PaymentPresenceSetup
{
    private const string PaymentsRegion = "PaymentsRegion";

    public static void Initialize() => PresenceConnection.Instance.RegisterToNotification<PresenceNotificationPaymentPayload>(
        NotificationName.IAPTransactionCompleted, OnTransactionCompleted);

    private static void OnTransactionCompleted(PresenceNotificationPaymentPayload payment)
    {
        var type = payment.TransactionKind switch
        {
            "Purchase" => PaymentEventType.PURCHASE_COMPLETE,
            "Redeem" => PaymentEventType.REDEEM_COMPLETE,
            _ => (PaymentEventType?)null,
        };
        if (type is null)
            return;

        // What was for sale depends on what the player has.
        ServiceLocator.GetInstance<ICacheProvider>().SessionCache.ClearRegion(PaymentsRegion);
        EventBus.Instance.Publish(new PaymentEvent(type.Value, new PaymentCompletePayload(payment)));
    }
}
