using Zephra.Net;

namespace Zephra.Shops;

/// <summary>The backend's shop. A list is null where the call has failed. Screens ask the managed services instead.</summary>
public interface IShopService : IService
{
    Task<IReadOnlyList<ShopItem>?> GetItemsAsync(IEnumerable<string> itemIds, CancellationToken ct);

    Task<IReadOnlyList<ShopItem>?> GetItemsAsync(IEnumerable<string> itemIds, string shopId, CancellationToken ct);

    Task<IReadOnlyList<ItemTag>?> GetShopTagsAsync(string shopId, CancellationToken ct);

    /// <param name="orderBy">The backend knows only its own order.</param>
    Task<IReadOnlyList<ShopListing>?> GetShopListingsAsync(
        string shopId, IEnumerable<string>? tagIds, string? orderBy, int page, int pageSize, CancellationToken ct);

    Task<IReadOnlyList<ShopListing>?> GetListingsAsync(IEnumerable<string> listingIds, CancellationToken ct);

    /// <summary>The backend sends all shops, whatever the page.</summary>
    Task<IReadOnlyList<Shop>?> GetGameShopsAsync(string gameId, int page, int pageSize, CancellationToken ct);

    Task<IReadOnlyList<Shop>?> GetShopsFromLookUpAsync(string gameId, IEnumerable<string> shopLookUpIds, CancellationToken ct);

    /// <summary>The new entries of the inventory, with null for one that could not be read.</summary>
    /// <exception cref="PurchaseException">The shop has refused or did not answer.</exception>
    Task<IReadOnlyList<InventoryRelation?>?> PurchaseItemsAsync(string gameId, string profileId, IReadOnlyList<ItemPurchaseData> items, CancellationToken ct);
}
