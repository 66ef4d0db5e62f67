/*
 * Published once the account is deleted and the session's password and token are cleared.
 */
namespace Zephra.Account;

public sealed class AccountDeletedEvent : EventBase;
