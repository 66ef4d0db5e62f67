namespace Zephra.Account;

/// <summary>Opens the screen without asking how far the registration is; <see cref="ShowMyAccountEvent"/> does ask.</summary>
public sealed class OpenMyAccountViewEvent : EventBase;
