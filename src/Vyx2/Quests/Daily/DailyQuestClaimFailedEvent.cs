namespace Vyx2.Quests;

/// <summary>Reports that the reward of a daily goal could not be claimed. The player can try again.</summary>
public sealed class DailyQuestClaimFailedEvent : EventBase;
