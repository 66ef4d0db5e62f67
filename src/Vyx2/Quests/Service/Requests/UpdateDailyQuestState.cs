namespace Vyx2.Quests;

public sealed class UpdateDailyQuestState(PersonalQuestData quest, QuestState state) : QuestStateRequest(quest.DefinitionId, state);
