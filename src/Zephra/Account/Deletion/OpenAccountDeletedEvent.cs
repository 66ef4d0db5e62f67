namespace Zephra.Account;

/// <summary>Somebody has tried to sign in with an account that was deleted.</summary>
public sealed class OpenAccountDeletedEvent : EventBase;
