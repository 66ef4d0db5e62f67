namespace Zephra.Shops;

/// <summary>A subscriber looks at the packages.</summary>
public sealed class ActiveSubscriberFromVipPackageOpenEvent(ISubscription subscription) : EventBase
{
    public ISubscription Subscription { get; } = subscription;
}
