namespace Zephra.Shops;

/// <summary>A member without a subscription comes back to the packages.</summary>
public sealed class VipAlreadyNoSubscriptionFromVipPackageOpenEvent : EventBase;
