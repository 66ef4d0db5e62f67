namespace Zephra.Shops;

/// <summary>The operations of a phone's store that purchases need.</summary>
public interface IIAPStore
{
    /// <inheritdoc cref="IIAPService.SetupPackages"/>
    Task SetupPackages(List<PackageData> packages, CancellationToken ct);

    /// <summary>
    /// Starts a purchase and ends at once. The outcome arrives as a <see cref="PurchaseSucceededEvent"/> or a <see cref="PurchaseFailedEvent"/>.
    /// </summary>
    Task Purchase(Package package, string transactionToken, CancellationToken ct);

    Task AcknowledgePurchase(string productId, CancellationToken ct);

    Task<string> GetProductName(string productId, CancellationToken ct);

    /// <summary>Whether a purchase is being started right now.</summary>
    bool HasPendingPurchase();

    /// <summary>False if the store reports a purchase from an earlier run of the program.</summary>
    bool WasBegunInThisRun(string productId);
}
