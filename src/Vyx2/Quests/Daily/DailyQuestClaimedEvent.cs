namespace Vyx2.Quests;

/// <summary>The player wants the reward of a goal.</summary>
public sealed class DailyQuestClaimedEvent(PersonalQuestData quest) : EventBase
{
    public PersonalQuestData Quest { get; } = quest;
}
