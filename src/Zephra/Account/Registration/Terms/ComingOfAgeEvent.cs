namespace Zephra.Account;

/// <summary>The player is old enough now to decide for himself.</summary>
public sealed class ComingOfAgeEvent : EventBase;
