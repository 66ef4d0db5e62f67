using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Buys for the game's currencies.</summary>
public interface IManagedPurchaseService : IService
{
    /// <summary>
    /// Buys all items or none, and gives new relations for them as the player owns them now.
    /// Gives none while one of the listings is being bought already.
    /// </summary>
    /// <exception cref="PurchaseException">The shop has refused or did not answer.</exception>
    Task<IReadOnlyList<IItemRelation>> PurchaseItemsAsync(
        string profileId, IReadOnlyList<IItemRelation> itemRelations, string? gameId, CancellationToken ct);

    /// <summary>Buys without telling the cached inventory.</summary>
    Task PurchaseItemsAsyncNoUpdate(string profileId, IReadOnlyList<IItemRelation> itemRelations, string? gameId, CancellationToken ct);
}
