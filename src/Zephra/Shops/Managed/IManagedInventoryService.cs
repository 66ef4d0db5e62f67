using Zephra.Net;

namespace Zephra.Shops;

/// <summary>
/// Caches the inventories of players. An inventory is loaded completely on first use. If that fails, the player is asked to try again until he has
/// his own; that of somebody else looks empty. A null game id means the current game.
/// </summary>
public interface IManagedInventoryService : IService
{
    /// <summary>Gives the items that have all of the tags.</summary>
    Task<IReadOnlyList<IItemRelation>> GetInventoryItemsAsync(string profileId, IReadOnlyList<string>? tagIds, string? gameId, CancellationToken ct);

    Task<IReadOnlyList<IItemRelation>> GetInventoryItemsPagedAsync(
        string profileId, IReadOnlyList<string>? tagIds, int page, int pageSize, string? gameId, CancellationToken ct);

    Task<IReadOnlyList<IItemRelation>> GetSpecificInventoryItemsAsync(
        string profileId, IEnumerable<string> inventoryItemIds, string? gameId, CancellationToken ct);

    /// <summary>Adds a bought item to the cached inventory. Gives null if the item's description is unknown.</summary>
    Task<IItemRelation?> AddPurchasedInventoryRelationAsync(string profileId, InventoryRelation inventoryRelation, string? gameId, CancellationToken ct);

    Task<bool> HasPurchasedItem(string itemId, string profileId, string? gameId, CancellationToken ct);

    bool RemoveFromInventoryCache(string profileId, IItemRelation itemRelation, string? gameId);

    /// <summary>Reduces the count in the cached inventory after the server has done the same; sends nothing.</summary>
    void ConsumeItem(string profileId, IItemRelation itemRelation, uint count, string? gameId);

    Task RefreshItemsAsync(string profileId, IReadOnlyList<string> inventoryItemIds, string? gameId, CancellationToken ct);

    /// <summary>
    /// Reloads the whole inventory; if that fails, asks the player to try again until it succeeds. Items that still exist keep their objects.
    /// </summary>
    Task ForceUpdateInventory(string profileId, string? gameId, CancellationToken ct);

    /// <summary>Reloads an inventory that is already cached, without asking the player. If that fails, the old inventory stays.</summary>
    /// <returns>False if the inventory could not be reloaded.</returns>
    Task<bool> TryReloadCachedInventory(string profileId, string? gameId, CancellationToken ct);

    bool UserHasCachedInventory(string profileId, string? gameId);
}
