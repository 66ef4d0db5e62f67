namespace Vyx2.Quests;

/// <summary>The player has got further in a goal of the day.</summary>
public sealed class DailyQuestBackendProgressedEvent(PersonalQuestData quest) : EventBase
{
    public PersonalQuestData Quest { get; } = quest;
}
