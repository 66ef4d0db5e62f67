namespace Zephra.Shops;

/// <summary>Buys for the game's currencies.</summary>
public interface IManagedPurchaseService
{
    /// <summary>Buys all items or none. Gives them as the player owns them now.</summary>
    /// <exception cref="PurchaseException">The shop has refused.</exception>
    Task<IReadOnlyList<IItemRelation>?> PurchaseItemsAsync(
        string profileId, IReadOnlyList<IItemRelation> items, string? gameId, CancellationToken token);
}
