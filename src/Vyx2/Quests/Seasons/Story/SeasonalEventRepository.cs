/*
 * Initialized takes over the converted story from the service, and the two searches go through
 * Find. Find filters the records once per key, attaches the conversation pages and caches the
 * result. The caches refer to the same record objects, so a record found by quest and by container
 * is one instance.
 */
namespace Vyx2.Quests.Seasons;

/// <summary>Keeps the records of the season's story. Search results are cached until <see cref="Clear"/>, even if new data are loaded.</summary>
public sealed class SeasonalEventRepository(ISeasonalEventService service) : ISeasonalEventRepository
{
    private readonly Dictionary<string, IReadOnlyList<ISeasonalEventModel>> byQuest = [];
    private readonly Dictionary<string, IReadOnlyList<ISeasonalEventModel>> byContainer = [];
    private readonly Dictionary<string, IReadOnlyList<IConversationModel>> pagesById = [];
    private IReadOnlyList<IConversationModel> pages = [];
    private IReadOnlyList<ISeasonalEventModel> records = [];

    public async Task Initialized(CancellationToken ct)
    {
        // If this throws, the lists from before stay in place.
        await service.GetEventData(ct);
        (pages, records) = (service.GetConversationData(), service.GetSeasonalEventFlow());
    }

    public IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByQuestId(string questId) =>
        Find(byQuest, questId, record => record.QuestId == questId);

    public IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByContainerName(string containerName) =>
        Find(byContainer, containerName, record => record.ItemContainer == containerName);

    /// <summary>
    /// The caches must be emptied together with the lists, or searches would still return the old
    /// records.
    /// </summary>
    public void Clear()
    {
        byQuest.Clear();
        byContainer.Clear();
        pagesById.Clear();
        (records, pages) = ([], []);
    }

    private IReadOnlyList<ISeasonalEventModel> Find(
        Dictionary<string, IReadOnlyList<ISeasonalEventModel>> known, string key, Func<ISeasonalEventModel, bool> matches)
    {
        if (known.TryGetValue(key, out var found))
            return found;

        // An empty result from before the story has loaded must not be cached.
        if (records.Count == 0)
            return [];

        // A key without matches is cached as well, now that records exist.
        ISeasonalEventModel[] matching = [.. records.Where(matches)];
        // Pages are attached only here, so a record that no search has found has none.
        foreach (var record in matching)
            record.ConversationModel = PagesOf(record.Conversation);
        return known[key] = matching;
    }

    private IReadOnlyList<IConversationModel>? PagesOf(string? id)
    {
        if (string.IsNullOrEmpty(id))
            return null;

        // Records with the same conversation share one list. An id without pages gives an empty
        // list, not null.
        return pagesById.TryGetValue(id, out var found) ? found : pagesById[id] = [.. pages.Where(page => page.Id == id)];
    }
}
