using Zephra.Account;
using Zephra.Net;

namespace Vyx2.Quests.Seasons;

public sealed class QuestRepository : IQuestRepository
{
    public const string QUESTS_REGION = "Quests";

    private static readonly TimeSpan CacheTime = TimeSpan.FromMinutes(60);

    private readonly SimpleLock questLock = new();
    private readonly IQuestService questService;
    private readonly ICacheProvider cacheProvider;

    public QuestRepository(IQuestService questService, ICacheProvider cacheProvider)
    {
        this.questService = questService;
        this.cacheProvider = cacheProvider;
        EventBus.Instance.BindToEvent<NewsMissedEvent>(missed => CatchUp(missed.Session).Detach("A task of the season may not show what was counted while the line was down"));
    }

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
        Forget(CancellationToken.None).Detach("The game may keep the quests of a season that is over");
    }

    /// <summary>Clears the cache. An answer that is still on its way may be too old, so it is awaited first and then forgotten too.</summary>
    private async Task Forget(CancellationToken token)
    {
        using var only = await questLock.Hold(token);
        cacheProvider.SessionCache.ClearRegion(QUESTS_REGION);
    }

    /// <summary>Loads the quests again.</summary>
    private async Task CatchUp(CancellationToken session)
    {
        // The next room begins another season and loads its quests. An answer about the old one must not come in between.
        if (RunningSeason.IsOver)
            return;

        await Forget(session);
        try
        {
            await GetQuests(session);
        }
        catch (ServiceException)
        {
            // Nothing is cached now, so the next room tries again.
        }
    }
}
