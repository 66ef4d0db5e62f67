namespace Zephra.Shops;

/// <summary>Published when a shop with its own currency opens, and when it closes.</summary>
public sealed class ToggleSpecialCurrencyBarEvent : EventBase;
