namespace Zephra.Shops;

/// <summary>Where the player pays: on a page of the web, or in the store of his phone.</summary>
public interface IIAPService
{
    /// <summary>A store writes its own prices into the records, and takes out those that it does not sell.</summary>
    Task SetupPackages(List<PackageData> packages, CancellationToken ct);

    Task Purchase(Package package, CancellationToken ct);

    Task PurchaseAnonymous(Package package, CancellationToken ct);

    Task<string> GetProductName(string productId, CancellationToken ct);
}
