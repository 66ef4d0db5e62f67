namespace Zephra.Shops;

/// <summary>A player whose VIP package is renewed automatically has opened the tab with subscriptions.</summary>
public sealed class RecurringUpgradeOpenEvent(ISubscription subscription) : EventBase
{
    public ISubscription Subscription { get; } = subscription;
}
