/*
 * Requests a new state for a daily goal, identified by its definition's id and its day.
 */
namespace Vyx2.Quests;

public sealed class UpdateDailyQuestState : QuestStateRequest
{
    public UpdateDailyQuestState(PersonalQuestData quest, QuestState state)
        : base(quest.DefinitionId, state) => SetDayOfGoals();
}
