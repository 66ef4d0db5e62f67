using Zephra.Net;

namespace Zephra.Shops;

/// <summary>What players own, loaded whole when it is first asked for. Without a game id the current game is meant.</summary>
public interface IManagedInventoryService : IService
{
    /// <summary>The items that have all of the tags.</summary>
    Task<IReadOnlyList<IItemRelation>> GetInventoryItemsAsync(string profileId, IReadOnlyList<string>? tagIds, string? gameId, CancellationToken ct);

    Task<IReadOnlyList<IItemRelation>> GetInventoryItemsPagedAsync(
        string profileId, IReadOnlyList<string>? tagIds, int page, int pageSize, string? gameId, CancellationToken ct);

    Task<IReadOnlyList<IItemRelation>> GetSpecificInventoryItemsAsync(
        string profileId, IEnumerable<string> inventoryItemIds, string? gameId, CancellationToken ct);

    /// <summary>Null where the item's description is not known.</summary>
    Task<IItemRelation?> AddPurchasedInventoryRelationAsync(string profileId, InventoryRelation inventoryRelation, string? gameId, CancellationToken ct);

    Task<bool> HasPurchasedItem(string itemId, string profileId, string? gameId, CancellationToken ct);

    bool RemoveFromInventoryCache(string profileId, IItemRelation itemRelation, string? gameId);

    /// <summary>Follows what the server has done already; nothing is sent.</summary>
    void ConsumeItem(string profileId, IItemRelation itemRelation, uint count, string? gameId);

    Task RefreshItemsAsync(string profileId, IReadOnlyList<string> inventoryItemIds, string? gameId, CancellationToken ct);

    /// <summary>Reads the whole inventory anew, and asks the player to try again until that works. Relations that still exist stay the same objects.</summary>
    Task ForceUpdateInventory(string profileId, string? gameId, CancellationToken ct);

    /// <summary>Reads a cached inventory anew in the same way, but without a popup: where that fails the old one stays.</summary>
    /// <returns>False where it failed.</returns>
    Task<bool> TryReloadCachedInventory(string profileId, string? gameId, CancellationToken ct);

    bool UserHasCachedInventory(string profileId, string? gameId);
}
