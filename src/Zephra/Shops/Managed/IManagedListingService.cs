using Zephra.Net;

namespace Zephra.Shops;

/// <summary>What the shops sell. Every caller gets the same relation for a listing, and so sees the colours that another has given it.</summary>
public interface IManagedListingService : IService
{
    /// <summary>Pages count from 1.</summary>
    /// <exception cref="ServiceException">The shop did not answer.</exception>
    Task<IReadOnlyList<IItemRelation>> GetShopListingsAsync(string shopId, IReadOnlyList<string>? tagIds, int page, int pageSize, CancellationToken ct);

    /// <summary>Cached listings come first, and unknown ones are left out.</summary>
    /// <exception cref="ServiceException">The shop did not answer.</exception>
    Task<IReadOnlyList<IItemRelation>> GetSpecificListingsAsync(IEnumerable<string> listingIds, CancellationToken ct);
}
