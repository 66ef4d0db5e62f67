namespace Zephra.Rewards;

/// <summary>The calendar has gone, or could not be opened.</summary>
public sealed class LoginCalendarClosedEvent : EventBase;
