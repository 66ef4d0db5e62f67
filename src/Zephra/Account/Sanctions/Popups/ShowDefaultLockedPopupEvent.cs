namespace Zephra.Account;

/// <summary>Opens the popup that tells a player that his account is locked for good.</summary>
public sealed class ShowDefaultLockedPopupEvent : EventBase;
