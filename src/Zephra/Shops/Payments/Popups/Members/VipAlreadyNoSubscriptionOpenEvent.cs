namespace Zephra.Shops;

/// <summary>A member without a subscription has opened the tab with subscriptions.</summary>
public sealed class VipAlreadyNoSubscriptionOpenEvent : EventBase;
