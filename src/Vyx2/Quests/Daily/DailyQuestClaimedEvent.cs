namespace Vyx2.Quests;

/// <summary>Requests the reward of a daily goal.</summary>
public sealed class DailyQuestClaimedEvent(PersonalQuestData quest) : EventBase
{
    public PersonalQuestData Quest { get; } = quest;
}
