namespace Zephra.Account;

/// <summary>A password could not be reset, because the name and the e-mail address do not belong to the same account.</summary>
public sealed class ResetPasswordFailureEvent : EventBase;
