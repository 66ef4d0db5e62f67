using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Buys items for the game's own currencies.</summary>
public interface IManagedPurchaseService : IService
{
    /// <summary>
    /// Buys all items or none. Gives new objects for them, as they now stand in the player's inventory. Gives an empty list if one of the
    /// items is already being bought.
    /// </summary>
    /// <exception cref="PurchaseException">The shop has refused or did not answer.</exception>
    Task<IReadOnlyList<IItemRelation>> PurchaseItemsAsync(
        string profileId, IReadOnlyList<IItemRelation> itemRelations, string? gameId, CancellationToken ct);

    /// <summary>Buys items without updating the cached inventory.</summary>
    Task PurchaseItemsAsyncNoUpdate(string profileId, IReadOnlyList<IItemRelation> itemRelations, string? gameId, CancellationToken ct);
}
