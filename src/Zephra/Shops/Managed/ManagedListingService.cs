/*
 * Gives out shop listings by page or by id and keeps them in the session cache.
 * GetShopListingsAsync extends a Shelf, one for each shop and choice of tags, until it covers the
 * wanted page; GetSpecificListingsAsync asks only for ids not yet known. Both make their relations
 * in GetOrCreateItemRel, so a listing has one shared relation however it was found. One lock
 * covers both, because they fill the same cached collections.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class ManagedListingService : IManagedListingService
{
    private const int ServerPageSize = ShopServiceConstants.PAGE_SIZE_DEFAULT;
    private const string Region = "Shelves of shops";

    private readonly SimpleLock turn = new();

    private static IShopService Shop => Services.Require<IShopService>();

    private static ICache Cache => ServiceLocator.GetInstance<ICacheProvider>().SessionCache;

    /// <summary>All items by their listings. Whoever signs in next gets others, without the colours that this player has tried on them.</summary>
    private static Dictionary<string, IItemRelation> ByListingId => Cache.FromSource(static () => new Dictionary<string, IItemRelation>()).GetValue("All", Region)!;

    public async Task<IReadOnlyList<IItemRelation>> GetShopListingsAsync(
        string shopId, IReadOnlyList<string>? tagIds, int page, int pageSize, CancellationToken ct)
    {
        using var held = await turn.Hold(ct);

        // Shops change their offers at midnight.
        var shelves = Cache.FromSource(static () => new Shelf()).ForToday();
        // The tags enter the key in the order given, so the same tags in another order fill a
        // shelf of their own. No tags and an empty list share one.
        var shelf = shelves.GetValue($"{shopId} {string.Join(',', tagIds ?? [])}", Region)!;
        // Pages count from 1: page 3 of 20 needs 60 listings, or a sealed shelf. The product is
        // taken as long because two large ints could overflow.
        while (!shelf.IsSealed && shelf.Listed.Count < (long)page * pageSize)
        {
            var listings = await Shop.GetShopListingsAsync(shopId, tagIds, orderBy: null, shelf.Pages + 1, ServerPageSize, ct)
                ?? throw new ServiceException($"The shop {shopId} did not tell its listings.");
            // An empty first page leaves the shelf unsealed, so the next call asks the shop again.
            if (listings.Count == 0 && shelf.Pages == 0)
                break;

            // ToArray makes all relations before the shelf changes. If a listing is refused, the
            // shelf has no half page and the same page can be fetched again.
            shelf.Listed.AddRange(listings.Select(GetOrCreateItemRel).ToArray());
            shelf.Pages++;
            // A page that is not full must be the last one.
            shelf.IsSealed = listings.Count < ServerPageSize;
        }

        return [.. shelf.Listed.Skip((page - 1) * pageSize).Take(pageSize)];
    }

    public async Task<IReadOnlyList<IItemRelation>> GetSpecificListingsAsync(IEnumerable<string> listingIds, CancellationToken ct)
    {
        using var held = await turn.Hold(ct);
        // Known relations come first in the result and fetched ones after them, so callers cannot
        // rely on the order of their ids.
        var (found, missing) = ByListingId.Split(listingIds);
        if (missing.Count > 0)
        {
            var listings = await Shop.GetListingsAsync(missing, ct) ?? throw new ServiceException("The shops did not tell their listings.");
            found.AddRange(listings.Select(GetOrCreateItemRel));
        }

        return found;
    }

    private IItemRelation GetOrCreateItemRel(ShopListing shopListing)
    {
        if (shopListing is not { Id: { } id, Item: { } item })
            throw new ServiceException("The backend has sent a listing without an id or an item.");
        if (ByListingId.TryGetValue(id, out var known))
            return known;

        var description = Services.Require<IManagedItemDescriptionService>().GetOrCreateItemDescription(item);
        return ByListingId[id] = ManagedContentFactoryContainer.Installed.CreateItemRelation(description, new ItemListing(shopListing), inventoryRelation: null);
    }

    /// <summary>The items of one shop with certain tags, as far as they have been fetched.</summary>
    private sealed class Shelf
    {
        public List<IItemRelation> Listed { get; } = [];

        /// <summary>
        /// Counts the server's pages, whose size does not depend on the caller's pageSize; the next
        /// one to fetch is Pages + 1.
        /// </summary>
        public int Pages { get; set; }

        public bool IsSealed { get; set; }
    }
}
