using Vyx2.Account;
using Zephra.UI;

namespace Vyx2.Quests.Seasons;

/// <summary>
/// Base class for places that show parts of the season's story. Watches the quests in its records and processes all records again when a quest enters
/// another phase.
/// </summary>
public abstract class SeasonalEventContainer : Component
{
    private readonly Dictionary<string, Binder> watches = [];
    private readonly SimpleLock flow = new();

    protected static ISeasonalEventController Story => ServiceLocator.GetInstance<ISeasonalEventController>();

    private static IQuestController Quests => ServiceLocator.GetInstance<IQuestController>();

    protected abstract IReadOnlyList<ISeasonalEventModel> GetRecords();

    /// <param name="record">One of the container's records.</param>
    /// <param name="quest">The record's quest. It may be in another phase than the record.</param>
    /// <param name="isHeldBack">Whether another quest has priority, so that this record must not be shown now.</param>
    protected abstract Task HandleSeasonalEventItem(ISeasonalEventModel record, IQuest quest, bool isHeldBack);

    /// <summary>Called when all records have been processed.</summary>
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

    /// <summary>Processes the records in the next frame. One action can change several quests, and all changes must arrive first.</summary>
    protected async Task GoOn()
    {
        await App.Loop.NextFrame(Lifetime);
        await HandleSeasonalEventFlow();
    }

    private static bool IsInTime(ISeasonalEventModel record) => record.Until == 0 || (!RunningSeason.IsOver && Today.Date.Day < record.Until);

    /// <summary>Gets a quest and watches its phase. Returns null if the quest does not exist.</summary>
    private async Task<IQuest?> Watch(string? questId)
    {
        // The room stands for some frames more when its player has signed out.
        if (string.IsNullOrEmpty(questId) || !Current.IsSignedIn || await Quests.GetQuest(questId, Lifetime) is not { } quest)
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
