namespace Zephra.Rewards;

/// <summary>A player who has not registered wanted to claim a goal.</summary>
public sealed class LoginCalendarUserNotRegisteredEvent : EventBase;
