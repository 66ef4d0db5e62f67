using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Carries out one purchase at a time, and makes sure that everything paid for arrives in the cached inventory.</summary>
public sealed partial class ManagedPurchaseService : IManagedPurchaseService
{
    private const double SecondsToRead = 5;
    private const double SecondsBetweenReadings = 1;

    private readonly SimpleLock turn = new();
    private readonly HashSet<string?> listingsUnderWay = [];

    private static IManagedInventoryService Inventory => Services.Require<IManagedInventoryService>();

    public Task<IReadOnlyList<IItemRelation>> PurchaseItemsAsync(
        string profileId, IReadOnlyList<IItemRelation> itemRelations, string? gameId, CancellationToken ct)
    {
        IItemRelation[] wanted = [.. itemRelations];
        return InTurn(wanted, lines => BuyAndCache(profileId, wanted, lines, gameId), ct);
    }

    public Task PurchaseItemsAsyncNoUpdate(string profileId, IReadOnlyList<IItemRelation> itemRelations, string? gameId, CancellationToken ct) =>
        InTurn(itemRelations, async lines =>
        {
            await Buy(profileId, lines, gameId);
            return [];
        }, ct);

    /// <summary>
    /// Waits for earlier purchases and then buys. The token cancels only the waiting: a purchase that was sent may have been paid, so
    /// it is completed.
    /// </summary>
    private async Task<IReadOnlyList<IItemRelation>> InTurn(
        IReadOnlyList<IItemRelation> wanted, Func<ItemPurchaseData[], Task<IReadOnlyList<IItemRelation>>> buy, CancellationToken ct)
    {
        ItemPurchaseData[] lines = [.. wanted.Select(item => item.GenerateItemPurchaseData())];
        string?[] listings = [.. lines.Select(line => line.ListingId)];
        if (listingsUnderWay.Overlaps(listings))
            return [];

        listingsUnderWay.UnionWith(listings);
        try
        {
            using var held = await turn.Hold(ct);
            ct.ThrowIfCancellationRequested();
            return await buy(lines);
        }
        finally
        {
            listingsUnderWay.ExceptWith(listings);
        }
    }

    private async Task<IReadOnlyList<IItemRelation>> BuyAndCache(string profileId, IItemRelation[] wanted, ItemPurchaseData[] lines, string? gameId)
    {
        // An earlier purchase whose answer did not come may have been carried out after all.
        if (missing.Count > 0)
            await Inventory.TryReloadCachedInventory(profileId, gameId, CancellationToken.None);

        var present = await Owned(profileId, gameId);
        if (TakeArrived(profileId, wanted, present) is { } late)
            return late;

        // Meanwhile the player may have received a unique item in a package or as a gift; it must not be bought again.
        var arrived = Array.ConvertAll(wanted, item => item.Item.SinglePurchase ? present.FirstOrDefault(owned => owned.Item.Id == item.Item.Id) : null);
        var had = arrived.OfType<IItemRelation>().ToArray();
        StrikeArrived(profileId, had, Amounts(present));
        if (had.Length == wanted.Length)
            return had;

        lines = [.. lines.Where((_, i) => arrived[i] is null)];
        wanted = [.. wanted.Where((_, i) => arrived[i] is null)];
        var entries = await BuyOrFind(profileId, wanted, lines, gameId, Amounts(present));
        var bought = await AddToInventory(profileId, wanted, entries, gameId);
        CountIn(profileId, wanted);
        if (bought.Count < wanted.Length)
            await Inventory.TryReloadCachedInventory(profileId, gameId, CancellationToken.None);
        return [.. bought, .. had];
    }

    /// <summary>Buys items and returns their entries. If the outcome is unclear, looks for the entries in the inventory.</summary>
    private async Task<IReadOnlyList<InventoryRelation?>> BuyOrFind(
        string profileId, IItemRelation[] wanted, ItemPurchaseData[] lines, string? gameId, Dictionary<string, long> ownedBefore)
    {
        try
        {
            return await Buy(profileId, lines, gameId);
        }
        catch (UnknownPurchaseException e) when (e.MayOwnItems)
        {
            // The items may have been paid for. Check the inventory before reporting a failure, or the player would pay again.
            await TryReadInventory(profileId, gameId);
            var owned = await Owned(profileId, gameId);
            if (HasArrived(wanted, ownedBefore, Amounts(owned)))
                return Array.ConvertAll(wanted, item => owned.First(entry => entry.Item.Id == item.Item.Id).InventoryRelation);

            WatchFor(new Missing(profileId, gameId, wanted, ownedBefore));
            throw;
        }
    }

    private static async Task<List<IItemRelation>> AddToInventory(
        string profileId, IItemRelation[] wanted, IReadOnlyList<InventoryRelation?> entries, string? gameId)
    {
        var bought = new List<IItemRelation>();
        foreach (var entry in entries.OfType<InventoryRelation>())
        {
            if (await Inventory.AddPurchasedInventoryRelationAsync(profileId, entry, gameId, CancellationToken.None) is not { } owned)
                continue;

            owned.Listing ??= wanted.FirstOrDefault(item => item.Item.Id == owned.Item.Id)?.Listing;
            bought.Add(owned);
        }

        return bought;
    }

    /// <summary>Reads the inventory anew. Tries again for some seconds, so that after a short outage the player need not look for his purchase himself.</summary>
    private static async Task TryReadInventory(string profileId, string? gameId)
    {
        var end = App.Clock.RealTime + SecondsToRead;
        while (!await Inventory.TryReloadCachedInventory(profileId, gameId, CancellationToken.None) && App.Clock.RealTime < end)
            await App.Loop.RealSeconds(SecondsBetweenReadings);
    }

    private static Task<IReadOnlyList<IItemRelation>> Owned(string profileId, string? gameId) =>
        Inventory.GetInventoryItemsAsync(profileId, tagIds: null, gameId, CancellationToken.None);

    private static Dictionary<string, long> Amounts(IEnumerable<IItemRelation> owned) => owned
        .GroupBy(item => item.Item.Id ?? "")
        .ToDictionary(entries => entries.Key, entries => entries.Sum(item => item.InventoryRelation?.Count ?? 1L));

    private static bool HasArrived(IItemRelation[] wanted, Dictionary<string, long> before, Dictionary<string, long> now) => wanted
        .CountBy(item => item.Item.Id ?? "")
        .All(item => now.GetValueOrDefault(item.Key) >= before.GetValueOrDefault(item.Key) + item.Value);

    private static async Task<IReadOnlyList<InventoryRelation?>> Buy(string profileId, ItemPurchaseData[] lines, string? gameId)
    {
        ServiceHelper.EnsureValidGameId(ref gameId);
        return await Services.Require<IShopService>().PurchaseItemsAsync(gameId, profileId, lines, CancellationToken.None);
    }
}
