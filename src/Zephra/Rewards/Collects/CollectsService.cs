/*
 * Keeps one cached list of waiting items and one of progression collects, and keeps them in step
 * with claims. Load fills a list on demand; the paging methods append further pages to it. Claims
 * go through SendClaim, then the claimed entry leaves the cached list, and progression claims are
 * announced on the event bus. A RewardEvent or a failed claim drops both lists, and timesDropped
 * lets a running load notice that.
 */
using Zephra.Net;

namespace Zephra.Rewards;

/// <summary>Caches the rewards that wait for the player for a few minutes, and removes those that he claims.</summary>
public sealed class CollectsService : ICollectsService
{
    private const string ITEM_COLLECT_CACHE_KEY = "item_collects";
    private const string PROGRESSION_CACHE_KEY = "progression";
    private const string Region = "";

    /// <summary>
    /// Counted from the load of the first page; appending later pages does not extend it.
    /// </summary>
    private static readonly TimeSpan CacheTime = TimeSpan.FromMinutes(5);

    private readonly ICache cache;
    private readonly IEventBus eventBus;
    /// <summary>
    /// Shared by both lists, so an item load and a progression load wait for each other.
    /// </summary>
    private readonly SimpleLock loading = new();
    private readonly SimpleLock paging = new();
    /// <summary>
    /// Points to the next item page for all collect types together. Null or empty means that no
    /// page has been loaded yet or that the last one has been reached.
    /// </summary>
    private string? itemPageToken;
    private int timesDropped;

    public CollectsService(ICacheProvider cacheProvider, IEventBus eventBus)
    {
        cache = cacheProvider.SessionCache;
        this.eventBus = eventBus;
        eventBus.BindToEvent<RewardEvent>(OnReward);
    }

    private bool HasMoreItems => !string.IsNullOrEmpty(itemPageToken);

    /// <summary>
    /// Paging and ClaimItem edit this list in place, so they rely on the cache handing out the same
    /// instance each time.
    /// </summary>
    private List<ItemCollect>? CachedItems => cache.GetValue<List<ItemCollect>>(ITEM_COLLECT_CACHE_KEY, Region);

    private List<ProgressionCollect>? CachedProgression => cache.GetValue<List<ProgressionCollect>>(PROGRESSION_CACHE_KEY, Region);

    public Task<List<ItemCollect>> GetItemCollects(bool forceFetch, CancellationToken ct) =>
        Load(ITEM_COLLECT_CACHE_KEY, forceFetch, () => FetchItemPage("", ct), ct);

    public async Task<List<ItemCollect>> GetMoreItemCollects(CancellationToken ct)
    {
        if (!HasMoreItems)
            return [];

        using var held = await paging.Hold(ct);
        // Checked again because the previous holder of the lock may have loaded the last page in
        // the meantime.
        if (!HasMoreItems)
            return [];

        var page = await FetchItemPage(itemPageToken, ct);
        // Without a cached list the page goes to the caller only.
        CachedItems?.AddRange(page);
        return page;
    }

    /// <summary>
    /// Uses up a page for every type: from a page with types A, B, A, a call for A gives two items,
    /// and the B item is found only in the cached list.
    /// </summary>
    public async Task<List<ItemCollect>> GetMoreItemCollectsByType(string? collectType, CancellationToken ct) =>
        (await GetMoreItemCollects(ct)).FindAll(item => item.CollectType == collectType);

    public async Task<List<ItemCollect>> GetItemCollectsByType(string? collectType, bool forceUpdate, CancellationToken ct) =>
        (await GetItemCollects(forceUpdate, ct)).FindAll(item => item.CollectType == collectType);

    public Task<List<ProgressionCollect>> GetProgressionCollects(bool forceFetch, CancellationToken ct) =>
        Load(PROGRESSION_CACHE_KEY, forceFetch, () => FetchProgression(ct), ct);

    public async Task<List<ProgressionChildren>> GetMoreChildrenProgressionCollects(string? groupId, CancellationToken ct)
    {
        var collects = await GetProgressionCollects(forceFetch: false, ct);
        // An unknown group, a null token and an empty token all end here with an empty list.
        if (collects.Find(collect => collect.ChildGroupId == groupId) is not { ChildrenPaginationToken.Length: > 0 } group)
            return [];

        var page = await new GetsSubProgressionPageRequest(groupId, group.ChildrenPaginationToken).Send(ct);
        // Moved on only after the request has succeeded, so a failed call can be repeated for the
        // same page.
        group.ChildrenPaginationToken = page.PaginationToken;
        List<ProgressionChildren> children = [.. (page.ChildCollects ?? []).Select(child => CollectRecords.Of(child, group.CollectType))];
        group.Children.AddRange(children);
        return children;
    }

    public async Task<List<ProgressionCollect>> Claim(string[] collectTypes, CancellationToken ct)
    {
        // If the answer was lost, bare records with just the type take its place. The claim is
        // still announced, but the returned rewards are zero.
        var claimed = await ClaimProgression(new ClaimCollectsByTypesRequest(collectTypes), ct) ?? Array.ConvertAll(collectTypes, type => new ProgressionCollectsData { CollectType = type });
        foreach (var entry in claimed)
            Forget(entry);
        return [.. claimed.Select(CollectRecords.Of)];
    }

    public async Task<bool> ClaimSingleCollectFromGroup(string? groupId, string? childId, CancellationToken ct)
    {
        // A lost answer is replaced by the requested ids, so the method then gives true.
        var claimed = await ClaimProgression(new ClaimSingleCollectFromGroupRequest(groupId, childId), ct) ?? new() { GroupId = groupId, Guid = childId };
        Forget(claimed);
        // Published here because the Forget overload for a single grant announces nothing.
        PublishClaimed(claimed.GroupId, claimed.Guid);
        return claimed.Guid == childId;
    }

    public async Task<CollectedItem> ClaimItem(string collectType, string guid, string metaData, CancellationToken ct)
    {
        // After a lost answer InventoryItemId stays null, which makes ManagedCollectsService
        // reload the whole inventory. A ServiceNotFoundException is passed on as it is, unlike in
        // the progression claims.
        var claimed = await SendClaim(new ClaimItemCollectsRequest(collectType, guid, metaData), ct) ?? new() { Guid = guid };
        if (CachedItems is { } items && items.FindLastIndex(item => item.CollectType == collectType && item.Guid == guid) is >= 0 and var index)
            items.RemoveAt(index);
        return CollectRecords.Of(claimed);
    }

    private static async Task<List<ProgressionCollect>> FetchProgression(CancellationToken ct) =>
        [.. (await new GetsAllProgressionCollectsRequest().Send(ct)).Select(CollectRecords.Of)];

    private async Task<T?> ClaimProgression<T>(ClaimCollectsRequest<T> request, CancellationToken ct)
        where T : class
    {
        try
        {
            return await SendClaim(request, ct);
        }
        catch (ServiceNotFoundException)
        {
            throw new NotFoundException();
        }
    }

    /// <summary>
    /// Sends a claim. If it fails or is cancelled, the cached lists are dropped, because the backend may have paid all the same. Gives null if it has paid and
    /// its answer was lost.
    /// </summary>
    private async Task<T?> SendClaim<T>(ClaimCollectsRequest<T> request, CancellationToken ct)
        where T : class
    {
        try
        {
            return await request.Send(ct);
        }
        catch (ServiceNotFoundException) when (request.MayHaveArrived)
        {
            // Not found is read as already paid here, since an earlier attempt may have got
            // through. Callers replace the null with a record built from their own arguments.
            DropLists();
            return null;
        }
        catch (Exception e) when (e is ServiceException or OperationCanceledException)
        {
            DropLists();
            throw;
        }
    }

    private async Task<List<T>> Load<T>(string key, bool forceFetch, Func<Task<List<T>>> fetch, CancellationToken ct)
    {
        // Held during the fetch, so a second caller waits and then finds the fresh list instead of
        // sending its own request.
        using var held = await loading.Hold(ct);
        if (!forceFetch && cache.GetValue<List<T>>(key, Region) is { } cached)
            return cached;

        // A failed claim raises the counter too. If it goes from 3 to 4 during the fetch, this
        // caller still gets the list, but the next call fetches again.
        var droppedBefore = timesDropped;
        var list = await fetch();

        // If a reward arrived during the request, the answer may lack it, so it is not cached.
        if (timesDropped == droppedBefore)
            cache.SetItem(new CachedItem(key, Region, list, ExpirationMode.Absolute, CacheTime));
        return list;
    }

    private async Task<List<ItemCollect>> FetchItemPage(string? token, CancellationToken ct)
    {
        var page = await new GetsItemCollectsPageRequest(token).Send(ct);
        var items = page.ItemCollects is { Length: > 0 } entries ? await CollectRecords.Of(entries) : [];
        // Set after the conversion, so if the catalogue lookup throws, the old token remains and
        // the same page can be requested again.
        itemPageToken = page.PaginationToken;
        return items;
    }

    /// <summary>
    /// Removes a claimed collect from the cache and announces the claim. If the backend has paid other grants than the cache knew,
    /// only the known ones are announced.
    /// </summary>
    private void Forget(ProgressionCollectsData claimed)
    {
        // Must be read before the removal below, because the comparison needs the children that
        // were cached.
        var known = CachedProgression?.FindLast(collect => collect.CollectType == claimed.CollectType);
        CachedProgression?.RemoveAll(collect => collect.CollectType == claimed.CollectType);
        var children = claimed.ChildCollects ?? [];
        // Equal counts, or nothing cached, give one event for the whole type. If 5 of 8 grants
        // were loaded and all 8 are paid, 5 events follow, each with the group's id and a grant's
        // guid.
        if (known is null || known.Children.Count == children.Length)
        {
            PublishClaimed(claimed.CollectType, guid: null);
            return;
        }

        foreach (var child in children.Where(child => known.Children.Exists(other => other.Guid == child.Guid)))
            PublishClaimed(claimed.ChildGroupId, child.Guid);
    }

    private void Forget(ChildCollectData claimed)
    {
        // The removal happens inside the condition. If it finds no such grant, the method stops,
        // so a grant already removed is not subtracted a second time.
        if (CachedProgression is not { } collects || collects.Find(collect => collect.ChildGroupId == claimed.GroupId) is not { } group ||
            group.Children.RemoveAll(child => child.Guid == claimed.Guid) == 0)
            return;

        // A group with no loaded grants left stays while it has a page token, since further grants
        // may follow. Otherwise its last grant is gone and the collect is removed.
        if (group.Children.Count > 0 || !string.IsNullOrEmpty(group.ChildrenPaginationToken))
            group.Subtract(CollectRecords.Of(claimed, group.CollectType));
        else
            collects.Remove(group);
    }

    /// <summary>
    /// Callers pass a collect type with a null guid for a whole collect, or a group id with the
    /// guid of one grant.
    /// </summary>
    private void PublishClaimed(string? typeOrGroup, string? guid) =>
        eventBus.Publish(new ClaimedRewardEvent(ClaimedEventType.Progressions, typeOrGroup ?? "", guid));

    private void OnReward(RewardEvent e) => DropLists();

    private void DropLists()
    {
        // Tells a load that is still running not to store its list after this removal.
        timesDropped++;
        cache.RemoveItem(ITEM_COLLECT_CACHE_KEY, Region);
        cache.RemoveItem(PROGRESSION_CACHE_KEY, Region);
    }
}
