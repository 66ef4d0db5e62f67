namespace Zephra.Account;

/// <summary>A player who is no member has asked about his membership.</summary>
public sealed class MyVipIsNotVipEvent : EventBase;
