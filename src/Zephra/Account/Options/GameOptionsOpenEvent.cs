namespace Zephra.Account;

/// <summary>Opens the settings menu.</summary>
public sealed class GameOptionsOpenEvent : EventBase;
