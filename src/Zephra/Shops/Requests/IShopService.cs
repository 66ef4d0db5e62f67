using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Sends requests to the backend's shops. The result is null if a request fails, except of a purchase. Screens use the managed services instead.</summary>
public interface IShopService : IService
{
    Task<IReadOnlyList<ShopItem>?> GetItemsAsync(IEnumerable<string> itemIds, CancellationToken ct);

    Task<IReadOnlyList<ShopItem>?> GetItemsAsync(IEnumerable<string> itemIds, string shopId, CancellationToken ct);

    Task<IReadOnlyList<ItemTag>?> GetShopTagsAsync(string shopId, CancellationToken ct);

    /// <param name="orderBy">Ignored by the backend, which always uses its own order.</param>
    Task<IReadOnlyList<ShopListing>?> GetShopListingsAsync(
        string shopId, IEnumerable<string>? tagIds, string? orderBy, int page, int pageSize, CancellationToken ct);

    Task<IReadOnlyList<ShopListing>?> GetListingsAsync(IEnumerable<string> listingIds, CancellationToken ct);

    /// <summary>Gives all shops; the backend ignores the page.</summary>
    Task<IReadOnlyList<Shop>?> GetGameShopsAsync(string gameId, int page, int pageSize, CancellationToken ct);

    Task<IReadOnlyList<Shop>?> GetShopsFromLookUpAsync(string gameId, IEnumerable<string> shopLookUpIds, CancellationToken ct);

    /// <summary>Gives the new inventory entries, with null for each one that could not be read.</summary>
    /// <exception cref="PurchaseException">The shop has refused or did not answer.</exception>
    Task<IReadOnlyList<InventoryRelation?>> PurchaseItemsAsync(string gameId, string profileId, IReadOnlyList<ItemPurchaseData> items, CancellationToken ct);
}
