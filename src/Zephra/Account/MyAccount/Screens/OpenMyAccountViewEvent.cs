namespace Zephra.Account;

/// <summary>Opens the account screen directly; <see cref="ShowMyAccountEvent"/> first checks whether the registration is finished.</summary>
public sealed class OpenMyAccountViewEvent : EventBase;
