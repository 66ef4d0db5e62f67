namespace Vyx2.Quests.Seasons;

/// <summary>Sends requests about seasonal quests to the server. All failures are thrown as exceptions.</summary>
public interface IQuestService
{
    /// <summary>The quests that have been loaded, for who can't wait. Each room loads them.</summary>
    IReadOnlyCollection<IQuest> Known { get; }

    /// <summary>Loads all quests, by their ids. The returned objects are updated when a quest changes later.</summary>
    Task<IReadOnlyDictionary<string, IQuest>> GetQuests(CancellationToken token);

    Task ProgressQuest(string definitionId, CancellationToken token);

    Task ChangeQuestState(string definitionId, QuestState state, CancellationToken token);

    void ClearCache();
}
