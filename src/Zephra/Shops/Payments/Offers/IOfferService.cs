namespace Zephra.Shops;

/// <summary>Fetches offers in the service's order, without caching them.</summary>
public interface IOfferService
{
    Task<List<PackageData>> GetAllPackages(CancellationToken ct);

    Task<List<PackageData>> GetAnonymousPackages(CancellationToken ct);
}
