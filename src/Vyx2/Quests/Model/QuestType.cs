namespace Vyx2.Quests;

/// <summary>The kinds of quests on the server.</summary>
public static class QuestType
{
    public const string StaticDailyQuest = "StaticDailyQuest";
    public const string EventQuest = "EventQuest";
    public const string SeasonalQuest = "SeasonalEventQuest";
    public const string RandomDailyQuest = "RandomDailyQuest";
}
