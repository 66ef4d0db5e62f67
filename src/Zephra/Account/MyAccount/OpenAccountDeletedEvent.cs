namespace Zephra.Account;

/// <summary>Asks for the screen on which a player can keep the account that he has deleted.</summary>
public sealed class OpenAccountDeletedEvent : EventBase;
