using Zephra.Account;

namespace Vyx2.Quests.Seasons;

public sealed class QuestRepository(IQuestService questService, ICacheProvider cacheProvider) : IQuestRepository
{
    public const string QUESTS_REGION = "Quests";

    private static readonly TimeSpan CacheTime = TimeSpan.FromMinutes(60);

    private readonly SimpleLock questLock = new();

    /// <summary>
    /// Gets the quests. They are cached by player id, so that an answer that arrives after signing out is not used for the next player.
    /// </summary>
    public async Task<IReadOnlyDictionary<string, IQuest>> GetQuests(CancellationToken token)
    {
        using var only = await questLock.Hold(token);
        var quests = cacheProvider.SessionCache.FromSource(() => questService.GetQuests(token)).WithAbsoluteExpiration(CacheTime).ForToday();
        return (await quests.GetValueAsync(ServiceHelper.CurrentProfileId ?? "", QUESTS_REGION, token))!;
    }

    public void ClearCache()
    {
        cacheProvider.SessionCache.ClearRegion(QUESTS_REGION);
        questService.ClearCache();
    }
}
