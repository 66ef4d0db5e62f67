namespace Zephra.Account;

/// <summary>Asks for the popup that tells a player where children find help.</summary>
public sealed class ShowHelplinePopupEvent : EventBase;
