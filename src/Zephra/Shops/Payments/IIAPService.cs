namespace Zephra.Shops;

/// <summary>Takes payments of real money: on a web page, or in the store of a phone.</summary>
public interface IIAPService
{
    /// <summary>Prepares the packages for sale. A phone's store sets its own prices, and removes the packages that it does not sell.</summary>
    Task SetupPackages(List<PackageData> packages, CancellationToken ct);

    Task Purchase(Package package, CancellationToken ct);

    Task PurchaseAnonymous(Package package, CancellationToken ct);

    Task<string> GetProductName(string productId, CancellationToken ct);
}
