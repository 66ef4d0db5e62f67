/*
 * Asks for the player's membership; it carries no data, and the account screen publishes it.
 */
namespace Zephra.Account;

public sealed class MyVipOpenEvent : EventBase;
