namespace Zephra.Shops;

/// <summary>A phone's store, as purchases need it.</summary>
public interface IIAPStore
{
    /// <inheritdoc cref="IIAPService.SetupPackages"/>
    Task SetupPackages(List<PackageData> packages, CancellationToken ct);

    /// <summary>Ends when the store has been asked. Its answer is a <see cref="PurchaseSucceededEvent"/> or a <see cref="PurchaseFailedEvent"/>.</summary>
    Task Purchase(Package package, string transactionToken, CancellationToken ct);

    Task AcknowledgePurchase(string productId, CancellationToken ct);

    Task<string> GetProductName(string productId, CancellationToken ct);

    /// <summary>A purchase is being started at this moment.</summary>
    bool HasPendingPurchase();

    /// <summary>False for what the store reports from an earlier run of the program.</summary>
    bool WasBegunInThisRun(string productId);
}
