namespace Zephra.Shops;

/// <summary>A member without a subscription has returned to the tab with VIP packages.</summary>
public sealed class VipAlreadyNoSubscriptionFromVipPackageOpenEvent : EventBase;
