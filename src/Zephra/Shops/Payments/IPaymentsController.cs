namespace Zephra.Shops;

/// <summary>All that a game needs of what is sold for money. The lists are the caller's; the packages in them are shared.</summary>
public interface IPaymentsController
{
    PaymentSale PaymentSale { get; }

    /// <summary>Asks again what is for sale.</summary>
    Task SetupPackages(CancellationToken ct);

    /// <summary>Null where no welcome offer applies to the player.</summary>
    Task<IWelcomePackage?> GetWelcomePackage(CancellationToken ct);

    Task<List<ISubscriptionPackage>> GetSubscriptions(CancellationToken ct);

    Task ForceUpdateSubscriptions(CancellationToken ct);

    Task<List<ITopUpPackage>> GetTopUps(CancellationToken ct);

    Task<List<IVipPackage>> GetVipPackages(CancellationToken ct);

    /// <summary>What anybody can buy as a gift.</summary>
    Task<List<IVipPackage>> GetAnonymousVipPackages(string? country, CancellationToken ct);

    Task<List<IContentBundlePackage>> GetContentBundles(CancellationToken ct);

    /// <inheritdoc cref="IPackage.Purchase"/>
    Task Purchase(IPackage package, CancellationToken ct);

    Task PurchaseAnonymous(IPackage package, CancellationToken ct);

    /// <summary>Something is paid and not yet delivered.</summary>
    bool IsPaymentInProgress();
}
