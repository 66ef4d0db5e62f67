namespace Zephra.Rewards;

/// <summary>
/// A purchase of days has begun. It ends with a <see cref="LoginCalendarBoughtDaysEvent"/> or a <see
/// cref="LoginCalendarDaysNotBoughtEvent"/>.
/// </summary>
public sealed class LoginCalendarBuyingDaysEvent : EventBase;
