namespace Zephra.Account;

/// <summary>Asks for what the player can change about his account.</summary>
public sealed class ShowMyAccountEvent : EventBase;
