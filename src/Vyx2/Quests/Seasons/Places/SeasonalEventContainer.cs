using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>Follows the quests that its records name, and goes through all records again whenever one of them goes on.</summary>
public abstract class SeasonalEventContainer : Component
{
    private readonly Dictionary<string, Binder> watches = [];
    private readonly SimpleLock flow = new();

    protected static ISeasonalEventController Story => ServiceLocator.GetInstance<ISeasonalEventController>();

    private static IQuestController Quests => ServiceLocator.GetInstance<IQuestController>();

    protected abstract IReadOnlyList<ISeasonalEventModel> GetRecords();

    /// <param name="record">One of the container's.</param>
    /// <param name="quest">In whatever phase.</param>
    /// <param name="isHeldBack">Another quest comes first.</param>
    protected abstract Task HandleSeasonalEventItem(ISeasonalEventModel record, IQuest quest, bool isHeldBack);

    /// <summary>All records have been handled.</summary>
    protected virtual void OnFlowEnded()
    {
    }

    protected async Task HandleSeasonalEventFlow()
    {
        using var only = await flow.Hold(Lifetime);
        foreach (var record in GetRecords().Where(IsInTime))
        {
            if (await Watch(record.QuestId) is { } quest)
                await HandleSeasonalEventItem(record, quest, await HasAnyPrioritizedQuests(record));
        }

        OnFlowEnded();
    }

    protected override void OnRemoved()
    {
        foreach (var watch in watches.Values)
            watch.Dispose();
        watches.Clear();
    }

    protected async Task<bool> HasAnyPrioritizedQuests(ISeasonalEventModel record) =>
        await Watch(record.PrioritizedQuestId) is { } first && ComesFirst(first);

    protected virtual bool ComesFirst(IQuest quest) => Story.GetSeasonalEventByQuestId(quest.DefinitionId).Any(record => record.Phase == quest.Phase);

    /// <summary>One deed may change several quests, and all who watch them hear of it first.</summary>
    protected async Task GoOn()
    {
        await App.Loop.NextFrame(Lifetime);
        await HandleSeasonalEventFlow();
    }

    private static bool IsInTime(ISeasonalEventModel record) => record.Until == 0 || (!RunningSeason.IsOver && Today.Date.Day < record.Until);

    /// <summary>Null for a quest that does not exist.</summary>
    private async Task<IQuest?> Watch(string? questId)
    {
        if (string.IsNullOrEmpty(questId) || await Quests.GetQuest(questId, Lifetime) is not { } quest)
            return null;

        if (!watches.TryAdd(questId, new Binder(quest)))
            return quest;

        var phase = quest.Phase;
        watches[questId].Bind(nameof(IQuest.Phase)).To(() =>
        {
            if (quest.Phase == phase)
                return;

            phase = quest.Phase;
            GoOn().Detach("The season does not go on in its place");
        });
        return quest;
    }
}
