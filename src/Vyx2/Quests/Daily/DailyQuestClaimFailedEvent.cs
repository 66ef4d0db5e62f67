namespace Vyx2.Quests;

/// <summary>The reward of a goal did not come; the player can ask for it again.</summary>
public sealed class DailyQuestClaimFailedEvent : EventBase;
