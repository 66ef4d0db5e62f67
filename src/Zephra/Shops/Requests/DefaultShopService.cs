/*
 * Turns each call into a new request object and sends it. Lookups go through TrySend, which gives
 * null on failure; the purchase goes through Send, because its caller must learn from the
 * exception whether the items may have been paid for.
 */
namespace Zephra.Shops;

public sealed class DefaultShopService : IShopService
{
    public async Task<IReadOnlyList<ShopItem>?> GetItemsAsync(IEnumerable<string> itemIds, CancellationToken ct) =>
        await new GetShopItemsRequest(itemIds).TrySend(ct);

    public async Task<IReadOnlyList<ShopItem>?> GetItemsAsync(IEnumerable<string> itemIds, string shopId, CancellationToken ct) =>
        await new GetShopItemsRequest(itemIds, shopId).TrySend(ct);

    public async Task<IReadOnlyList<ItemTag>?> GetShopTagsAsync(string shopId, CancellationToken ct) =>
        await new GetShopTagsRequest(shopId).TrySend(ct);

    /// <summary>
    /// The listing requests wrap their result, so the array is taken from Value; a null wrapper
    /// stays null. The order is not passed to the request.
    /// </summary>
    public async Task<IReadOnlyList<ShopListing>?> GetShopListingsAsync(
        string shopId, IEnumerable<string>? tagIds, string? orderBy, int page, int pageSize, CancellationToken ct) =>
        (await new GetShopListingRequest(shopId, tagIds, page, pageSize).TrySend(ct))?.Value;

    public async Task<IReadOnlyList<ShopListing>?> GetListingsAsync(IEnumerable<string> listingIds, CancellationToken ct) =>
        (await new GetSpecificShopListingsRequest(listingIds).TrySend(ct))?.Value;

    /// <summary>
    /// The page and its size are not passed to the request, so asking for page 2 sends the same
    /// request as asking for page 1.
    /// </summary>
    public async Task<IReadOnlyList<Shop>?> GetGameShopsAsync(string gameId, int page, int pageSize, CancellationToken ct) =>
        await new GetShopsRequest(gameId).TrySend(ct);

    public async Task<IReadOnlyList<Shop>?> GetShopsFromLookUpAsync(string gameId, IEnumerable<string> shopLookUpIds, CancellationToken ct) =>
        await new GetShopsFromLookUpRequest(gameId, shopLookUpIds).TrySend(ct);

    public async Task<IReadOnlyList<InventoryRelation?>> PurchaseItemsAsync(
        string gameId, string profileId, IReadOnlyList<ItemPurchaseData> items, CancellationToken ct) =>
        await new PurchaseItemsRequest(gameId, profileId, items).Send(ct);
}
