namespace Zephra.Account;

/// <summary>Opens the popup that warns a player who has broken a rule.</summary>
public sealed class ShowFirstWarningPopupEvent : EventBase;
