using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Registers the handlers for the backend's notifications about payments.</summary>
public static class PaymentPresenceSetup
{
    public static void Initialize()
    {
        var presence = PresenceConnection.Instance;
        presence.RegisterToNotification<PresenceNotificationFundingSettledPayload>(NotificationName.FundingSettledEvent, FundingSettledHandler.OnFundingSettledEvent);
        presence.RegisterToNotification<PresenceNotificationPaymentPayload>(NotificationName.IAPTransactionCompleted, PaymentCompleteHandler.OnPaymentComplete);
        presence.RegisterToNotification<PresenceNotificationPaymentPayload>(NotificationName.SubscriptionDeactivatedEvent, SubscriptionDeactivatedHandler.OnDeactivate);
    }
}
