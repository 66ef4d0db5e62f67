namespace Zephra.Shops;

/// <summary>A player without a membership has opened the screen about his membership.</summary>
public sealed class MyVipIsNotVipEvent : EventBase;
