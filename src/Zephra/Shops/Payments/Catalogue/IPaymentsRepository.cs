/*
 * Gives out the packages for sale by kind, together with the current sale, and lets callers drop
 * the cached offers.
 */
namespace Zephra.Shops;

/// <summary>Caches the packages that are for sale. Callers must not change the returned lists.</summary>
public interface IPaymentsRepository
{
    PaymentSale PaymentSale { get; }

    Task<List<PackageData>> GetPackageDatas(CancellationToken ct);

    /// <summary>
    /// Gives null if the player gets no welcome offer.
    /// </summary>
    Task<WelcomePackage?> GetWelcomePackage(CancellationToken ct);

    Task<IReadOnlyList<SubscriptionPackage>> GetSubscriptions(CancellationToken ct);

    Task<IReadOnlyList<TopUpPackage>> GetTopUps(CancellationToken ct);

    Task<IReadOnlyList<VipPackage>> GetVipPackages(CancellationToken ct);

    Task<IReadOnlyList<VipPackage>> GetAnonymousVipPackages(string? country, CancellationToken ct);

    Task<IReadOnlyList<ContentBundlePackage>> GetContentBundlePackages(CancellationToken ct);

    /// <summary>
    /// Makes the next read of the packages fetch the offers again.
    /// </summary>
    void ClearCache();
}
