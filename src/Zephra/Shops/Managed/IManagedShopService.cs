using Zephra.Net;

namespace Zephra.Shops;

public interface IManagedShopService : IService
{
    /// <exception cref="ArgumentException">The shop does not exist, or the service did not answer.</exception>
    Task<Shop> LookUpShop(string lookUpId, string? gameId, CancellationToken ct);
}
