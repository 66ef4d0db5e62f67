/*
 * Signals that a purchase of days ended without success.
 */
namespace Zephra.Rewards;

public sealed class LoginCalendarDaysNotBoughtEvent : EventBase;
