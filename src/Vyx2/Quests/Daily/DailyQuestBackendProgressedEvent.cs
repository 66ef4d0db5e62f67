namespace Vyx2.Quests;

/// <summary>Reports that the server has counted progress in one of the player's daily goals.</summary>
public sealed class DailyQuestBackendProgressedEvent(PersonalQuestData quest) : EventBase
{
    public PersonalQuestData Quest { get; } = quest;
}
