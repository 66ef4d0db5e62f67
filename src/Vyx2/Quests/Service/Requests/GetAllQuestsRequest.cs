namespace Vyx2.Quests;

/// <inheritdoc cref="GetAllQuestsDefinitions"/>
public sealed class GetAllQuestsRequest() : GetQuestsRequest(QuestType.EventQuest, QuestType.StaticDailyQuest, QuestType.RandomDailyQuest);
