namespace Zephra.Shops;

/// <summary>A member without a subscription looks at the subscriptions.</summary>
public sealed class VipAlreadyNoSubscriptionOpenEvent : EventBase;
