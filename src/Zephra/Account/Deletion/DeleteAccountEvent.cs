namespace Zephra.Account;

/// <summary>The player has said twice that his account is to go.</summary>
public sealed class DeleteAccountEvent : EventBase;
