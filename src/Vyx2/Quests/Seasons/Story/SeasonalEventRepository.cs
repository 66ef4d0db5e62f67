namespace Vyx2.Quests.Seasons;

/// <summary>Keeps the story. What was looked up once stays as it was until <see cref="Clear"/>, also when new data comes.</summary>
public sealed class SeasonalEventRepository(ISeasonalEventService service) : ISeasonalEventRepository
{
    private readonly Dictionary<string, IReadOnlyList<ISeasonalEventModel>> byQuest = [];
    private readonly Dictionary<string, IReadOnlyList<ISeasonalEventModel>> byContainer = [];
    private readonly Dictionary<string, IReadOnlyList<IConversationModel>> pagesById = [];
    private IReadOnlyList<IConversationModel> pages = [];
    private IReadOnlyList<ISeasonalEventModel> records = [];

    public async Task Initialized(CancellationToken ct)
    {
        await service.GetEventData(ct);
        (pages, records) = (service.GetConversationData(), service.GetSeasonalEventFlow());
    }

    public IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByQuestId(string questId) =>
        Find(byQuest, questId, record => record.QuestId == questId);

    public IReadOnlyList<ISeasonalEventModel> GetSeasonalEventByContainerName(string containerName) =>
        Find(byContainer, containerName, record => record.ItemContainer == containerName);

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

        // Whoever asks too early must not keep the others from the story.
        if (records.Count == 0)
            return [];

        ISeasonalEventModel[] matching = [.. records.Where(matches)];
        foreach (var record in matching)
            record.ConversationModel = PagesOf(record.Conversation);
        return known[key] = matching;
    }

    private IReadOnlyList<IConversationModel>? PagesOf(string? id)
    {
        if (string.IsNullOrEmpty(id))
            return null;

        return pagesById.TryGetValue(id, out var found) ? found : pagesById[id] = [.. pages.Where(page => page.Id == id)];
    }
}
