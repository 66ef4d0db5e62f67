/*
 * Keeps one list of items per game and player, and changes it as purchases, refreshes and reloads
 * come in. Reading methods go through Read, which loads the list if it is not cached yet. Fresh
 * data is merged into the item objects that are already cached, since others hold references to
 * them. The asynchronous operations take the lock for their whole duration, and the private
 * loading methods rely on their caller holding it. When a refresh or quiet reload brings new items
 * to the current player, an InventoryGrownEvent is published.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

public sealed class ManagedInventoryService : IManagedInventoryService
{
    /// <summary>
    /// Held across the requests, so that callers who need the same uncached inventory at once cause
    /// one load: the second finds the list that the first has stored.
    /// </summary>
    private readonly SimpleLock turn = new();
    private Dictionary<Owner, List<IItemRelation>> sinceSignIn = [];
    private CancellationToken knownSession;

    /// <summary>
    /// Uses the quiet reload, so that missed news does not bring up the retry popup.
    /// </summary>
    public ManagedInventoryService() => EventBus.Instance.BindToEvent<NewsMissedEvent>(missed => Retry
        .UntilAnswered(() => TryReloadCachedInventory(missed.ProfileId, gameId: null, missed.Session), missed.Session)
        .Detach("The player may not see what he has got while he was cut off"));

    /// <summary>
    /// The inventories that were read since the last sign-in. What was read before is forgotten then, because the player may have played on
    /// another machine meanwhile. Get them before asking the backend, so that an answer from before a sign-in is forgotten too.
    /// </summary>
    private Dictionary<Owner, List<IItemRelation>> Inventories
    {
        get
        {
            var session = DataModels.Get<UserSession>().CancellationToken;
            // A token that cannot be cancelled, such as the default one, does not count as a new
            // sign-in, so the cache survives while there is no session.
            if (session.CanBeCanceled && session != knownSession)
                (knownSession, sinceSignIn) = (session, []);
            return sinceSignIn;
        }
    }

    public async Task<IReadOnlyList<IItemRelation>> GetInventoryItemsAsync(
        string profileId, IReadOnlyList<string>? tagIds, string? gameId, CancellationToken ct) =>
        [.. WithTags(await Read(profileId, gameId, ct), tagIds)];

    /// <summary>
    /// Pages start at 1 and are cut after filtering by tag: page 2 with a size of 20 skips 20
    /// matching items and gives the next 20. A page past the end is empty.
    /// </summary>
    public async Task<IReadOnlyList<IItemRelation>> GetInventoryItemsPagedAsync(
        string profileId, IReadOnlyList<string>? tagIds, int page, int pageSize, string? gameId, CancellationToken ct) =>
        [.. WithTags(await Read(profileId, gameId, ct), tagIds).Skip(pageSize * (page - 1)).Take(pageSize)];

    /// <summary>
    /// The result follows the order of the inventory, not that of the ids, and leaves out ids that
    /// are not owned.
    /// </summary>
    public async Task<IReadOnlyList<IItemRelation>> GetSpecificInventoryItemsAsync(
        string profileId, IEnumerable<string> inventoryItemIds, string? gameId, CancellationToken ct)
    {
        HashSet<string?> ids = [.. inventoryItemIds];
        return (await Read(profileId, gameId, ct)).FindAll(owned => ids.Contains(owned.InventoryRelation?.Id));
    }

    public async Task<IItemRelation?> AddPurchasedInventoryRelationAsync(
        string profileId, InventoryRelation inventoryRelation, string? gameId, CancellationToken ct)
    {
        using var held = await turn.Hold(ct);
        return Merge(await GetInventoryAsync(Owner.Of(profileId, gameId), ct), inventoryRelation);
    }

    public async Task<bool> HasPurchasedItem(string itemId, string profileId, string? gameId, CancellationToken ct) =>
        (await Read(profileId, gameId, ct)).Exists(owned => owned.Item.Id == itemId);

    /// <summary>
    /// Needs the cached object itself, because a clone of an ItemRelation is not equal to it. Gives
    /// false if the inventory is not cached.
    /// </summary>
    public bool RemoveFromInventoryCache(string profileId, IItemRelation itemRelation, string? gameId) =>
        Inventories.TryGetValue(Owner.Of(profileId, gameId), out var inventory) && inventory.Remove(itemRelation);

    public void ConsumeItem(string profileId, IItemRelation itemRelation, uint count, string? gameId)
    {
        if (itemRelation.InventoryRelation is not { Count: { } available } entry)
            throw new ArgumentException("Only items with a non-null Count can be consumed.", nameof(itemRelation));
        // This check also keeps the unsigned subtraction below from wrapping. Taking 3 of 5 leaves
        // 2; taking 5 of 5 leaves 0, and the item drops out of the cache.
        if (count == 0 || count > available)
            throw new ArgumentException($"Invalid count value {count}, {available} available instances.", nameof(count));

        entry.Count = available - count;
        if (entry.Count == 0)
            RemoveFromInventoryCache(profileId, itemRelation, gameId);
    }

    public async Task RefreshItemsAsync(string profileId, IReadOnlyList<string> inventoryItemIds, string? gameId, CancellationToken ct)
    {
        var owner = Owner.Of(profileId, gameId);
        using var held = await turn.Hold(ct);
        // Without a cached list there is nothing to merge into, so everything is loaded, and no
        // arrivals are published.
        if (!Inventories.TryGetValue(owner, out var inventory))
        {
            await GetAndCacheAllInventory(owner, ct);
            return;
        }

        if (await Services.Require<IProfileInventoryService>().GetInventoryItemsAsync(owner.GameId, profileId, inventoryItemIds, ct) is not { } fetched)
        {
            // Otherwise a thing that the player has just got could be missing until his next sign-in.
            await TryReload(owner, inventory, ct);
            return;
        }

        await InventoryReader.TryDescribe(fetched, ct);
        // A copy is needed because Merge and RemoveAll change the list in place; compared with
        // itself, it would show no arrivals.
        List<IItemRelation> before = [.. inventory];
        // A damaged entry is read as null, and its id is lost. An id without an answer may then
        // belong to that entry, so nothing is removed. Asked for a and b, the answer [a] removes
        // b, but [a, null] keeps it.
        var isComplete = fetched.All(entry => entry is not null);
        foreach (var id in inventoryItemIds)
        {
            if (fetched.FirstOrDefault(entry => entry?.Id == id) is { } fresh)
                Merge(inventory, fresh);
            else if (isComplete)
                inventory.RemoveAll(owned => owned.InventoryRelation?.Id == id);
        }

        TellOfArrivals(owner, before, inventory);
    }

    public async Task ForceUpdateInventory(string profileId, string? gameId, CancellationToken ct)
    {
        using var held = await turn.Hold(ct);
        await GetAndCacheAllInventory(Owner.Of(profileId, gameId), ct);
    }

    public async Task<bool> TryReloadCachedInventory(string profileId, string? gameId, CancellationToken ct)
    {
        var owner = Owner.Of(profileId, gameId);
        using var held = await turn.Hold(ct);
        try
        {
            // An inventory that is not cached counts as success, because its first use will load
            // it anyway.
            return !Inventories.TryGetValue(owner, out var old) || await TryReload(owner, old, ct);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Report.Exception(e, "The inventory was not read anew");
            return false;
        }
    }

    public bool UserHasCachedInventory(string profileId, string? gameId) => Inventories.ContainsKey(Owner.Of(profileId, gameId));

    /// <summary>
    /// With null or an empty list of tags, the whole inventory passes.
    /// </summary>
    private static IEnumerable<IItemRelation> WithTags(List<IItemRelation> inventory, IReadOnlyList<string>? tagIds) =>
        inventory.Where(owned => tagIds?.All(owned.Item.HasTag) ?? true);

    private static void TellOfArrivals(Owner owner, List<IItemRelation> before, List<IItemRelation> now)
    {
        if (owner.ProfileId == ServiceHelper.CurrentProfileId && now.Except(before).ToList() is [_, ..] arrived)
            EventBus.Instance.Publish(new InventoryGrownEvent(arrived));
    }

    private static IItemRelation? Merge(List<IItemRelation> inventory, InventoryRelation entry)
    {
        if (Update(inventory, entry) is { } known)
            return known;

        var added = InventoryReader.TryCreateItemRelation(entry);
        // A new item goes to the front, so it appears on the first page.
        if (added is not null)
            inventory.Insert(0, added);
        return added;
    }

    /// <summary>
    /// Order and membership come from the fresh list, objects from the known one where ids match.
    /// Known [a, b] and fresh [b, c] give the old b and the new c; a is dropped.
    /// </summary>
    private static List<IItemRelation> KeepKnown(List<IItemRelation> known, List<IItemRelation> fresh) =>
        fresh.ConvertAll(owned => Update(known, owned.InventoryRelation!) ?? owned);

    /// <summary>
    /// Updates the item that is already cached, because screens and avatars hold that object. Gives null if the item is not cached.
    /// </summary>
    private static IItemRelation? Update(List<IItemRelation> inventory, InventoryRelation entry)
    {
        var known = inventory.Find(owned => owned.InventoryRelation?.Id == entry.Id);
        if (known?.InventoryRelation is not { } relation)
            return known;

        // The record is changed in place. Assigning a new one to the item would run
        // HandleInventoryChanged, which can overwrite colours that the player is trying on.
        relation.Count = entry.Count;

        // All copies of a counted item share one record; it takes the colours of the copy that was bought last.
        if (known is IContentWithColors content && entry is { Count: not null, AdditionalData.ZephraData.Colors: { } colors })
        {
            relation.AdditionalData = entry.AdditionalData;
            content.Colors = colors;
        }

        return known;
    }

    private async Task<List<IItemRelation>> Read(string profileId, string? gameId, CancellationToken ct)
    {
        // Taken before waiting for the lock, so that a sign-out during the wait is noticed even if
        // another player has signed in by then.
        var visit = DataModels.Find<IPlayer>()?.CancellationToken ?? default;
        using var held = await turn.Hold(ct);
        ct.ThrowIfCancellationRequested();

        // Not every caller stops when the player signs out, and without him nothing can be asked.
        visit.ThrowIfCancellationRequested();
        return await GetInventoryAsync(Owner.Of(profileId, gameId), ct);
    }

    private async Task<bool> TryReload(Owner owner, List<IItemRelation> old, CancellationToken ct)
    {
        var inventories = Inventories;
        if (await InventoryReader.TryReadAll(owner.ProfileId, owner.GameId, ct) is not { } fresh)
            return false;

        // KeepKnown builds a new list and leaves the old one's membership alone, so the old list
        // can serve for the comparison.
        TellOfArrivals(owner, old, inventories[owner] = KeepKnown(old, fresh));
        return true;
    }

    private async Task<List<IItemRelation>> GetInventoryAsync(Owner owner, CancellationToken ct) =>
        Inventories.GetValueOrDefault(owner) ?? await GetAndCacheAllInventory(owner, ct);

    /// <summary>Repeats until it succeeds if the inventory is the player's own. Another player's inventory stays empty after a failure.</summary>
    private async Task<List<IItemRelation>> GetAndCacheAllInventory(Owner owner, CancellationToken ct)
    {
        while (true)
        {
            // Fetched anew for each attempt, because a sign-in while the popup is open replaces
            // the dictionary.
            var inventories = Inventories;
            if (await InventoryReader.TryReadAll(owner.ProfileId, owner.GameId, ct) is { } inventory)
                return inventories[owner] = KeepKnown(inventories.GetValueOrDefault(owner) ?? [], inventory);
            // This empty list is not cached, so the next read asks the backend again.
            if (owner.ProfileId != ServiceHelper.CurrentProfileId)
                return [];

            await InventoryRetryPopup.Ask(ct);
        }
    }

    /// <summary>
    /// As a record struct it compares by value, which lets it serve as the dictionary key.
    /// </summary>
    private readonly record struct Owner(string GameId, string ProfileId)
    {
        public static Owner Of(string profileId, string? gameId)
        {
            // Fills in a missing game id first, so that null and the current game's id lead to the
            // same entry.
            ServiceHelper.EnsureValidGameId(ref gameId);
            return new Owner(gameId, profileId);
        }
    }
}
