namespace Zephra.Shops;

/// <summary>A player whose package is paid again and again looks at the subscriptions.</summary>
public sealed class RecurringUpgradeOpenEvent(ISubscription subscription) : EventBase
{
    public ISubscription Subscription { get; } = subscription;
}
