namespace Zephra.Account;

/// <summary>The player has reached the age at which he may accept the terms without his parents.</summary>
public sealed class ComingOfAgeEvent : EventBase;
