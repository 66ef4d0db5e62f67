namespace Vyx2.Quests.Seasons;

/// <summary>Keeps the player's quests of the season for an hour.</summary>
public interface IQuestRepository
{
    Task<IReadOnlyDictionary<string, IQuest>> GetQuests(CancellationToken token);

    void ClearCache();
}
