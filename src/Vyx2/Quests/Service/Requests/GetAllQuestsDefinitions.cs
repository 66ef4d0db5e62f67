namespace Vyx2.Quests;

/// <summary>Requests all quests except seasonal ones, which are loaded separately.</summary>
public sealed class GetAllQuestsDefinitions() : GetQuestsDefinitions(QuestType.EventQuest, QuestType.StaticDailyQuest, QuestType.RandomDailyQuest);
