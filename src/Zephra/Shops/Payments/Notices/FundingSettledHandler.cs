using Zephra.Net;

namespace Zephra.Shops;

/// <summary>The backend has the money; the goods follow with a notice of their own.</summary>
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
