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

        // The news of a delivery may have been lost with the connection.
        EventBus.Instance.BindToEvent<NewsMissedEvent>(_ => new PaymentState(InProgress: false).Store());
    }
}
