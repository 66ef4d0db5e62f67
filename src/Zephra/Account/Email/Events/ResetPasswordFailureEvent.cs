namespace Zephra.Account;

/// <summary>The name and the address do not belong together.</summary>
public sealed class ResetPasswordFailureEvent : EventBase;
