namespace Zephra.Account;

/// <summary>Asks the player for the last time whether he wants to delete his account.</summary>
public sealed class DeleteAccountConfirmationEvent : EventBase;
