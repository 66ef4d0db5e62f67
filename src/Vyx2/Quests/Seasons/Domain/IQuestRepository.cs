namespace Vyx2.Quests.Seasons;

/// <summary>Caches the player's seasonal quests for an hour.</summary>
public interface IQuestRepository
{
    Task<IReadOnlyDictionary<string, IQuest>> GetQuests(CancellationToken token);

    void ClearCache();
}
