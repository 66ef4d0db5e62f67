namespace Zephra.Shops;

/// <summary>
/// Everything that a game needs to sell packages for real money. Callers may change the returned lists, but the packages in them are shared.
/// </summary>
public interface IPaymentsController
{
    PaymentSale PaymentSale { get; }

    /// <summary>Reloads the packages that are for sale.</summary>
    Task SetupPackages(CancellationToken ct);

    /// <summary>Gives null if the player gets no welcome offer.</summary>
    Task<IWelcomePackage?> GetWelcomePackage(CancellationToken ct);

    Task<List<ISubscriptionPackage>> GetSubscriptions(CancellationToken ct);

    Task ForceUpdateSubscriptions(CancellationToken ct);

    Task<List<ITopUpPackage>> GetTopUps(CancellationToken ct);

    Task<List<IVipPackage>> GetVipPackages(CancellationToken ct);

    /// <summary>Gives the memberships that can be bought as a gift, even without signing in.</summary>
    Task<List<IVipPackage>> GetAnonymousVipPackages(string? country, CancellationToken ct);

    Task<List<IContentBundlePackage>> GetContentBundles(CancellationToken ct);

    /// <inheritdoc cref="IPackage.Purchase"/>
    Task Purchase(IPackage package, CancellationToken ct);

    Task PurchaseAnonymous(IPackage package, CancellationToken ct);

    /// <summary>Whether a package has been paid for but not delivered yet.</summary>
    bool IsPaymentInProgress();
}
