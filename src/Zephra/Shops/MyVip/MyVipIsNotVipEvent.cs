namespace Zephra.Shops;

/// <summary>A player who is no member has asked about his membership.</summary>
public sealed class MyVipIsNotVipEvent : EventBase;
