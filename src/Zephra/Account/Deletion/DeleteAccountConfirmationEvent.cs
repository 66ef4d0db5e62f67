namespace Zephra.Account;

/// <summary>Asks for the last question.</summary>
public sealed class DeleteAccountConfirmationEvent : EventBase;
