/*
 * Updates the subscriptions when the backend reports one as deactivated; the notice's content is
 * not read, and the work runs detached.
 */
using Zephra.Net;

namespace Zephra.Shops;

public static class SubscriptionDeactivatedHandler
{
    public static void OnDeactivate(PresenceNotificationPaymentPayload payload) => ServiceLocator.GetInstance<IPaymentsController>()
        .ForceUpdateSubscriptions(CancellationToken.None).Detach("The shop still shows a subscription that has ended");
}
