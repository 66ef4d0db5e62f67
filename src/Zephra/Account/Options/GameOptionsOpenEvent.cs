namespace Zephra.Account;

/// <summary>Asks for the menu of settings.</summary>
public sealed class GameOptionsOpenEvent : EventBase;
