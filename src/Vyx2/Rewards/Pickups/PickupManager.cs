using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Quests;
using Vyx2.Rooms;
using Zephra.Net;
using Zephra.Rewards;

namespace Vyx2.Rewards;

/// <summary>Keeps the rewards that the player can pick up in rooms. All callers share the same objects and count the pickups in them.</summary>
public sealed class PickupManager
{
    public const string DailyPickupKey = "daily_pickup";

    private const string ActiveRewardCacheKey = "ACTIVE_PICKUP_CACHE_KEY";
    private const string TypeRewardCacheKey = "TYPE_PICKUP_CACHE_KEY";
    private const string RewardCacheKey = "PICKUP_CACHE_KEY";

    private static readonly StaticState<PickupManager> Only = new(() => new PickupManager());
    private static readonly TimeSpan CacheTime = TimeSpan.FromMinutes(60);

    private readonly SimpleLock lockActive = new();
    private readonly SimpleLock lockType = new();
    private readonly List<Reward> rewards = [];
    private SeasonalCurrencyConfig? seasonalCurrencies;
    private CancellationTokenSource session = new();

    private PickupManager()
    {
        EventBus.Instance.BindToEvent<NewDayEvent>(_ => InitializeAgain());
        EventBus.Instance.BindToEvent<NewsMissedEvent>(_ =>
        {
            // The player may have found some on another machine.
            Cache.ClearRegion(RewardCacheKey);
            InitializeAgain();
        });
    }

    public static PickupManager Instance => Only.Value;

    public bool IsInitialized { get; set; }

    private static ICache Cache => ServiceLocator.GetInstance<ICacheProvider>().SessionCache;

    private static string ProfileId => Current.Profile?.Id ?? throw new OperationCanceledException("Nobody is signed in.");

    public void Initialize() => Start(session.Token).Detach("The player's pickups are not known");

    public Task<List<Reward>> GetActiveTimeLimitedRewards(CancellationToken ct) => Load(ActiveRewardCacheKey, lockActive, ct, async token =>
        (await new RequestGetTimeLimitedRewardsByState(ProfileId, "active").Send(token)).Rewards);

    /// <summary>
    /// Adds the inactive rewards of a type to the shared list and gives that list. <see cref="GetActiveTimeLimitedRewards"/> adds the
    /// active ones.
    /// </summary>
    public Task<List<Reward>> GetTimeLimitedRewardsByType(string type, CancellationToken ct) => Load($"{TypeRewardCacheKey}_{type}", lockType, ct, async token =>
        await new RequestGetTimeLimitedRewardsByType(ProfileId, type).TrySend(token) is { } answer
            ? answer.Rewards.Where(reward => reward.State != TimeLimitedRewardsState.Active)
            : throw new ServiceException($"Failed to retrieve time limited rewards of the type {type}"));

    /// <summary>Gives null if the player has no such reward or the service does not answer.</summary>
    public async Task<Reward?> FindReward(string pickupId, PickupRecurrence recurrence, string typeName, CancellationToken ct)
    {
        if (Current.Profile is null)
            return null;

        try
        {
            await GetActiveTimeLimitedRewards(ct);
            if (recurrence == PickupRecurrence.Seasonal)
                await GetTimeLimitedRewardsByType(typeName, ct);
            return Find(pickupId);
        }
        catch (ServiceException)
        {
            return null;
        }
    }

    /// <summary>Claims one pickup and gives whether the service has paid it. The caller has to count it; see <see cref="UpdatePickup"/>.</summary>
    public async Task<bool> ClaimTimeLimitedRewards(string? profileId, string rewardId, Reward reward, CancellationToken ct)
    {
        // An answer about all rewards could come in between and contain this one already, which would then count twice.
        using var held = await lockActive.Hold(ct);
        var isClaimed = false;
        try
        {
            isClaimed = await new RequestClaimTimeLimitedRewards(profileId, rewardId).TrySend(ct);
        }
        finally
        {
            // Either the cached numbers are wrong, or the service has paid and its answer was lost. The next call loads them again.
            if (!isClaimed)
                Cache.ClearRegion(RewardCacheKey);
        }

        if (isClaimed)
            SendQuillfenEvent("claim", rewardId, CreateTransactionContext(reward));
        return isClaimed;
    }

    public (int Soft, int Hard, int Fame, IReadOnlyDictionary<string, int> Seasonal) GetCurrencyAndFameRewardData(Reward reward) =>
        (Sum(reward, "soft"), Sum(reward, "hard"), FormulaUtility.GetXpFromFormula(reward.XPRewardFormula), SumSeasonal(reward));

    public GenericItemsCollectsHandler GenerateCollectHandler(string rewardId, string titleLocalKey)
    {
        var handler = new GenericItemsCollectsHandler();
        handler.SetCollectPrefixKey(rewardId);
        handler.SetCollectPostfixKey(CollectTypeConstants.TimeLimitedRewardsPostFixKey);
        handler.SetTitleLocalKey(titleLocalKey);
        return handler;
    }

    /// <summary>Shows the items that a pickup has brought.</summary>
    public void ClaimItem(GenericItemsCollectsHandler? handler) => handler?.GetCollects(forceUpdate: true);

    public void UpdatePickup(Reward reward) => Find(reward.Id)?.Progress += 1;

    public (int Progress, int Target)? GetPickupProgress(string pickupId) => Find(pickupId) is { } reward ? (reward.Progress, reward.TargetValue) : null;

    public (int Progress, int Target)? GetDailyPickupProgress() => GetPickupProgress(DailyPickupKey);

    public void SendQuillfenEvent(string actionSub, string? entitySub1, ContextVcTransaction? transactionContext = null)
    {
        var place = CurrentMultiplayerChatRoom.Value?.CurrentRoomType ?? Managers.SceneManager.Current.OrNull()?.SceneObject.Scene.Name;
        QuillfenEntityActionHandler.CreateEvent("gift", "click", entitySub1, place, actionSub, transactionContext);
    }

    public void Reset()
    {
        rewards.Clear();
        session.Cancel();
        session.Dispose();
        session = new CancellationTokenSource();
        Cache.ClearRegion(RewardCacheKey);
        IsInitialized = false;
    }

    private static int Sum(Reward reward, string currency) => reward.CurrencyRewards.Where(each => each.Type == currency).Sum(each => each.Amount);

    private Dictionary<string, int> SumSeasonal(Reward reward) => (seasonalCurrencies?.GetKnownCurrencies() ?? [])
        .Where(currency => reward.CurrencyRewards.Exists(each => each.Type == currency)).ToDictionary(currency => currency, currency => Sum(reward, currency));

    private void InitializeAgain()
    {
        if (IsInitialized)
            Initialize();
    }

    private async Task Start(CancellationToken token)
    {
        try
        {
            await GetActiveTimeLimitedRewards(token);
            seasonalCurrencies = await SeasonalCurrencyHelper.GetCurrencyConfig(token);
            IsInitialized = true;
            EventBus.Instance.Publish(new PickupManagerInitializedEvent());
        }
        catch (ServiceException)
        {
            // The next room tries again.
        }
    }

    /// <summary>
    /// Loads rewards into the shared list, unless they are cached. An answer that comes after a logout belongs to the last player and
    /// is dropped.
    /// </summary>
    private async Task<List<Reward>> Load(string key, SimpleLock loading, CancellationToken ct, Func<CancellationToken, Task<IEnumerable<Reward>>> fetch)
    {
        using var wanted = CancellationTokenSource.CreateLinkedTokenSource(ct, session.Token);
        using var held = await loading.Hold(wanted.Token);
        await Cache.FromSource(FetchAndMerge).WithAbsoluteExpiration(CacheTime).ForToday().GetValueAsync(key, RewardCacheKey, wanted.Token);
        return rewards;

        async Task<List<Reward>> FetchAndMerge()
        {
            var loaded = await fetch(wanted.Token);
            wanted.Token.ThrowIfCancellationRequested();
            foreach (var reward in loaded)
                Merge(reward);
            return rewards;
        }
    }

    /// <summary>Updates the reward that is already known instead of replacing it, because the gifts in a room refer to that object.</summary>
    private void Merge(Reward loaded)
    {
        if (Find(loaded.Id) is not { } known)
        {
            rewards.Add(loaded);
            return;
        }

        known.Type = loaded.Type;
        known.State = loaded.State;
        known.Recurrence = loaded.Recurrence;
        known.Released = loaded.Released;
        known.Progress = loaded.Progress;
        known.TargetValue = loaded.TargetValue;
        known.StartDate = loaded.StartDate;
        known.EndDate = loaded.EndDate;
        (known.Requirements, known.CurrencyRewards) = (loaded.Requirements, loaded.CurrencyRewards);
        (known.XPRewardFormula, known.ItemRewards) = (loaded.XPRewardFormula, loaded.ItemRewards);
    }

    private Reward? Find(string? id) => rewards.Find(reward => reward.Id == id);

    private ContextVcTransaction? CreateTransactionContext(Reward reward)
    {
        var (soft, hard, fame, _) = GetCurrencyAndFameRewardData(reward);
        return soft > 0 || hard > 0 || fame > 0
            ? new ContextVcTransaction { SoftCurrencyIn = soft, HardCurrencyIn = hard, XpIn = fame }
            : null;
    }
}
