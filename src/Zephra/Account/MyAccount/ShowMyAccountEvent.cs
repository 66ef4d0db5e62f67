namespace Zephra.Account;

/// <summary>Opens the account screen, or the registration if the player has not finished it.</summary>
public sealed class ShowMyAccountEvent : EventBase;
