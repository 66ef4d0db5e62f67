/*
 * Creates a new request for each call and sends it with TrySend, which gives the null that the
 * interface promises for a failed request.
 */
namespace Zephra.Shops;

public sealed class DefaultProfileInventoryService : IProfileInventoryService
{
    public Task<InventoryPage?> GetAllInventoryItemsAsync(
        string gameId, string profileId, IEnumerable<string>? tagIds, int page, int pageSize, CancellationToken ct) =>
        new GetAllInventoryItemsRequest(gameId, profileId, tagIds, page, pageSize).TrySend(ct);

    public Task<InventoryRelation?> GetInventoryItemAsync(string gameId, string profileId, string inventoryItemId, CancellationToken ct) =>
        new GetInventoryItemRequest(gameId, profileId, inventoryItemId).TrySend(ct);

    /// <summary>
    /// Awaits the request instead of returning its task, because a task of an array does not
    /// convert to a task of a read-only list, though the array itself does.
    /// </summary>
    public async Task<IReadOnlyList<InventoryRelation?>?> GetInventoryItemsAsync(
        string gameId, string profileId, IEnumerable<string> inventoryItemIds, CancellationToken ct) =>
        await new GetInventoryItemsRequest(gameId, profileId, inventoryItemIds).TrySend(ct);
}
