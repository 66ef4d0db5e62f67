using System.Diagnostics.CodeAnalysis;
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>
/// Keeps one description for each item. Results hold what was cached first and leave out what could not be found:
/// match them by id, never by position. The relations are new on every call, unowned and unlisted.
/// </summary>
public interface IManagedItemDescriptionService : IService
{
    Task<IReadOnlyList<ItemDescription>> GetItemDescriptionAsync(IEnumerable<string> itemDescriptionIds, CancellationToken ct);

    /// <exception cref="ServiceException">The catalogue does not answer.</exception>
    Task<IReadOnlyList<IItemRelation>> GetItemRelationsFromLookUpAsync(IEnumerable<string> itemLookUpIds, CancellationToken ct);

    Task<IReadOnlyList<IItemRelation>> GetItemRelationsAsync(IEnumerable<string> itemDescriptionIds, CancellationToken ct);

    bool TryGetItemDescription(string id, [NotNullWhen(true)] out ItemDescription? description);

    ItemDescription GetOrCreateItemDescription(ShopItem shopItem);

    /// <summary>Fetches what is missing. False where a request failed; otherwise what is still missing does not exist.</summary>
    Task<bool> TryCacheItemDescriptionsAsync(IEnumerable<string> itemDescriptionIds, CancellationToken ct);
}
