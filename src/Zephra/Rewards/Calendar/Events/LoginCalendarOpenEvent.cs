/*
 * Asks for the login calendar to be opened; it carries no data.
 */
namespace Zephra.Rewards;

public sealed class LoginCalendarOpenEvent : EventBase;
