namespace Zephra.Shops;

/// <summary>Gives the offers in the order of the service, and keeps none.</summary>
public interface IOfferService
{
    Task<List<PackageData>> GetAllPackages(CancellationToken ct);

    Task<List<PackageData>> GetAnonymousPackages(CancellationToken ct);
}
