using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Handles the news that a payment has arrived. The delivery follows with a notification of its own.</summary>
public static class FundingSettledHandler
{
    public static void OnFundingSettledEvent(PresenceNotificationFundingSettledPayload notice)
    {
        new PaymentState(InProgress: true).Store();
        EventBus.Instance.Publish(new FundingSettledEvent(new FundingSettledPayload(
            notice.GameId,
            notice.OrderId,
            notice.ProfileId,
            notice.TransactionId,
            notice.TransactionKind,
            notice.GameProductId,
            notice.TargetProfileIds,
            notice.PaymentProviderOrderId)));
    }
}
