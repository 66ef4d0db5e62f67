namespace Vyx2.Quests.Seasons;

/// <summary>Speaks with the service about the quests of the season. Every failure is an exception.</summary>
public interface IQuestService
{
    /// <summary>All quests by their ids. Later changes show in the same objects.</summary>
    Task<IReadOnlyDictionary<string, IQuest>> GetQuests(CancellationToken token);

    Task ProgressQuest(string definitionId, CancellationToken token);

    Task ChangeQuestState(string definitionId, QuestState state, CancellationToken token);

    void ClearCache();
}
