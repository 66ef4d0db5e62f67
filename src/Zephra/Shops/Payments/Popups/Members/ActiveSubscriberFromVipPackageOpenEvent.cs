namespace Zephra.Shops;

/// <summary>A player who already has a subscription has opened the tab with VIP packages.</summary>
public sealed class ActiveSubscriberFromVipPackageOpenEvent(ISubscription subscription) : EventBase
{
    public ISubscription Subscription { get; } = subscription;
}
