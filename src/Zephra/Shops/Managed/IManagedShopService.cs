using Zephra.Net;

namespace Zephra.Shops;

public interface IManagedShopService : IService
{
    /// <exception cref="ArgumentException">There is no such shop, or no answer.</exception>
    Task<Shop> LookUpShop(string lookUpId, string? gameId, CancellationToken ct);
}
