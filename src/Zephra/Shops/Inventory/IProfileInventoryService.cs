using Zephra.Net;

namespace Zephra.Shops;

/// <summary>The backend's inventory. An answer is null where the call has failed.</summary>
public interface IProfileInventoryService : IService
{
    Task<InventoryPage?> GetAllInventoryItemsAsync(string gameId, string profileId, IEnumerable<string>? tagIds, int page, int pageSize, CancellationToken ct);

    Task<InventoryRelation?> GetInventoryItemAsync(string gameId, string profileId, string inventoryItemId, CancellationToken ct);

    /// <summary>Holds null for an entry that could not be read.</summary>
    Task<IReadOnlyList<InventoryRelation?>?> GetInventoryItemsAsync(string gameId, string profileId, IEnumerable<string> inventoryItemIds, CancellationToken ct);
}
