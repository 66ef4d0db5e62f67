namespace Zephra.Account;

/// <summary>Opens the popup that tells a player that his account is locked because of a payment.</summary>
public sealed class ShowSoftLockedPopupEvent : EventBase;
