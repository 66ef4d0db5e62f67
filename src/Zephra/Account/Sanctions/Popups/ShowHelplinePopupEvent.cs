namespace Zephra.Account;

/// <summary>Opens the popup that tells a player where children can get help.</summary>
public sealed class ShowHelplinePopupEvent : EventBase;
