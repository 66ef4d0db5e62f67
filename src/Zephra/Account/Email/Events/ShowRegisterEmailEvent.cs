namespace Zephra.Account;

/// <summary>The player wants to give his first address.</summary>
public sealed class ShowRegisterEmailEvent : EventBase;
