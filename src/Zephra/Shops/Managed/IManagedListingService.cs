using Zephra.Net;

namespace Zephra.Shops;

/// <summary>
/// Caches the items that shops sell. All callers share one object per listing, so they also see the colours that another caller has set.
/// </summary>
public interface IManagedListingService : IService
{
    /// <summary>Gives one page of a shop's items; the first page is 1.</summary>
    /// <exception cref="ServiceException">The shop did not answer.</exception>
    Task<IReadOnlyList<IItemRelation>> GetShopListingsAsync(string shopId, IReadOnlyList<string>? tagIds, int page, int pageSize, CancellationToken ct);

    /// <summary>Gives cached listings first, and leaves out unknown ones.</summary>
    /// <exception cref="ServiceException">The shop did not answer.</exception>
    Task<IReadOnlyList<IItemRelation>> GetSpecificListingsAsync(IEnumerable<string> listingIds, CancellationToken ct);
}
