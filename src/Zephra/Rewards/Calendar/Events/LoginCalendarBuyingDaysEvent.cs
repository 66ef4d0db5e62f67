namespace Zephra.Rewards;

/// <summary>A <see cref="LoginCalendarBoughtDaysEvent"/> or a <see cref="LoginCalendarDaysNotBoughtEvent"/> follows.</summary>
public sealed class LoginCalendarBuyingDaysEvent : EventBase;
