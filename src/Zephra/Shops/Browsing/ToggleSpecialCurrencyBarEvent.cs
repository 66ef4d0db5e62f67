namespace Zephra.Shops;

/// <summary>A shop that sells for a currency of its own has opened or closed.</summary>
public sealed class ToggleSpecialCurrencyBarEvent : EventBase;
