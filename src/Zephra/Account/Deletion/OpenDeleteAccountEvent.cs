namespace Zephra.Account;

/// <summary>Opens the first warning on the way to deleting an account.</summary>
public sealed class OpenDeleteAccountEvent : EventBase;
