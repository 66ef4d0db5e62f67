namespace Vyx2.Quests;

/// <summary>Leaves out the quests of a season, which have a service of their own.</summary>
public sealed class GetAllQuestsDefinitions() : GetQuestsDefinitions(QuestType.EventQuest, QuestType.StaticDailyQuest, QuestType.RandomDailyQuest);
