using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Sends requests to the backend's inventory service. The result is null if a request fails.</summary>
public interface IProfileInventoryService : IService
{
    Task<InventoryPage?> GetAllInventoryItemsAsync(string gameId, string profileId, IEnumerable<string>? tagIds, int page, int pageSize, CancellationToken ct);

    Task<InventoryRelation?> GetInventoryItemAsync(string gameId, string profileId, string inventoryItemId, CancellationToken ct);

    /// <summary>The list contains null for each entry that could not be read.</summary>
    Task<IReadOnlyList<InventoryRelation?>?> GetInventoryItemsAsync(string gameId, string profileId, IEnumerable<string> inventoryItemIds, CancellationToken ct);
}
