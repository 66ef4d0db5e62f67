namespace Zephra.Account;

/// <summary>Opens the form in which the player registers his first e-mail address.</summary>
public sealed class ShowRegisterEmailEvent : EventBase;
