using System.Diagnostics.CodeAnalysis;
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>
/// Caches one description per item. Results contain the cached items first, and leave out unknown ones and those that the catalogue has not
/// given, so match them by id, never by position. The item relations are new on each call, with neither a listing nor an inventory record.
/// </summary>
public interface IManagedItemDescriptionService : IService
{
    Task<IReadOnlyList<ItemDescription>> GetItemDescriptionAsync(IEnumerable<string> itemDescriptionIds, CancellationToken ct);

    /// <exception cref="ServiceException">The catalogue did not answer.</exception>
    Task<IReadOnlyList<IItemRelation>> GetItemRelationsFromLookUpAsync(IEnumerable<string> itemLookUpIds, CancellationToken ct);

    Task<IReadOnlyList<IItemRelation>> GetItemRelationsAsync(IEnumerable<string> itemDescriptionIds, CancellationToken ct);

    bool TryGetItemDescription(string id, [NotNullWhen(true)] out ItemDescription? description);

    ItemDescription GetOrCreateItemDescription(ShopItem shopItem);

    /// <summary>Fetches missing descriptions. Gives false if a request failed; if true, items that are still missing do not exist.</summary>
    Task<bool> TryCacheItemDescriptionsAsync(IEnumerable<string> itemDescriptionIds, CancellationToken ct);
}
