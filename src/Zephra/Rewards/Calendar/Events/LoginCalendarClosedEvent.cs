namespace Zephra.Rewards;

/// <summary>The calendar was closed, or could not be opened.</summary>
public sealed class LoginCalendarClosedEvent : EventBase;
