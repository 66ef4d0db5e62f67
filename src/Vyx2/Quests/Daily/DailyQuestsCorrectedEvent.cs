namespace Vyx2.Quests;

/// <summary>
/// Reports that the daily goals are not as a screen may show them: a reward could not be claimed, or the player has claimed or exchanged
/// something on another machine.
/// </summary>
public sealed class DailyQuestsCorrectedEvent : EventBase;
