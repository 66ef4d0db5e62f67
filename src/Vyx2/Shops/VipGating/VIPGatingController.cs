/*
 * Checks membership for gated features and, if it is missing, publishes the event that opens the
 * offer and reports its origin to analytics.
 */
using Vyx2.Account;
using Vyx2.Analytics;
using Zephra.Analytics;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Opens everything that only VIPs can do with the same membership.</summary>
public sealed class VIPGatingController(IEventBus eventBus) : IVIPGatingController
{
    public bool ConditionsMet(VIPGatingEventType feature) => Current.Profile is { IsMember: true };

    public void NotifyConditionsNotMet(VIPGatingEventType feature)
    {
        eventBus.Publish(new VIPGatingEvent(feature));
        // OriginOf throws for a feature without a row in its table; an empty origin is not
        // reported.
        if (VIPGatingEventHandler.OriginOf(feature) is { Length: > 0 } popup)
            QuillfenPathEventHandler.Send(QuillfenPathConstants.PATH_VIP, popup);
    }

    public Action Guard(Transform button, VIPGatingEventType feature, Action action)
    {
        VIPGating.PutOn(button, feature);
        // Membership is checked at each call, so a player who joins later reaches the action
        // without a new guard.
        return () =>
        {
            if (ConditionsMet(feature))
                action();
            else
                NotifyConditionsNotMet(feature);
        };
    }
}
