namespace Vyx2.Quests.Seasons;

public static class SeasonTasks
{
    /// <summary>Whether the player has finished a task of the season whose reward he still has to collect from a character.</summary>
    public static async Task<bool> IsAnyUnpaid(CancellationToken token)
    {
        var story = ServiceLocator.GetInstance<ISeasonalEventController>();
        return RunningSeason.Name.Length > 0 && (await ServiceLocator.GetInstance<IQuestController>().GetQuests(token)).Values.Any(quest =>
            quest is { Phase: QuestPhase.FullyProgressed, CurrencyRewards.Length: > 0 } && story.GetSeasonalEventByQuestId(quest.DefinitionId).Count > 0);
    }
}
