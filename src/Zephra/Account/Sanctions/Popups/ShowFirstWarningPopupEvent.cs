namespace Zephra.Account;

/// <summary>Asks for the popup that warns a player who has broken a rule.</summary>
public sealed class ShowFirstWarningPopupEvent : EventBase;
