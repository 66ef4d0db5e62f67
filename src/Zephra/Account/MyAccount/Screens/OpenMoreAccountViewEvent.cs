/*
 * Asks for the further account screen; it carries no data, so its handler loads the account.
 */
namespace Zephra.Account;

public sealed class OpenMoreAccountViewEvent : EventBase;
