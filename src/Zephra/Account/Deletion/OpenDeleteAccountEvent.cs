namespace Zephra.Account;

/// <summary>Asks for the first warning.</summary>
public sealed class OpenDeleteAccountEvent : EventBase;
