namespace Zephra.Account;

/// <summary>The player has confirmed twice that he wants to delete his account.</summary>
public sealed class DeleteAccountEvent : EventBase;
