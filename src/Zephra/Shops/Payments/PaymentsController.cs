/*
 * Gives the shop's screens one entrance to packages and purchases. Loading is left to the
 * repository and buying to the package itself, while the session cache tells whether a payment is
 * running.
 */
namespace Zephra.Shops;

public sealed class PaymentsController(ICacheProvider caches, IPaymentsRepository repository) : IPaymentsController
{
    public PaymentSale PaymentSale => repository.PaymentSale;

    public Task SetupPackages(CancellationToken ct)
    {
        // Clearing must come first, or the load could be answered with cached offers.
        repository.ClearCache();
        return repository.GetPackageDatas(ct);
    }

    /// <summary>
    /// Awaiting allows the conversion to the interface, since Task&lt;T&gt; is invariant.
    /// </summary>
    public async Task<IWelcomePackage?> GetWelcomePackage(CancellationToken ct) => await repository.GetWelcomePackage(ct);

    /// <summary>
    /// List&lt;T&gt; is invariant too, so the packages are copied into a new list of the interface
    /// type. Callers may change that list, but the package objects in it are shared.
    /// </summary>
    public async Task<List<ISubscriptionPackage>> GetSubscriptions(CancellationToken ct) => [.. await repository.GetSubscriptions(ct)];

    /// <summary>
    /// The task tells only when the reload has ended; the new list is fetched with
    /// GetSubscriptions.
    /// </summary>
    public Task ForceUpdateSubscriptions(CancellationToken ct)
    {
        repository.ClearCache();
        return repository.GetSubscriptions(ct);
    }

    public async Task<List<ITopUpPackage>> GetTopUps(CancellationToken ct) => [.. await repository.GetTopUps(ct)];

    public async Task<List<IVipPackage>> GetVipPackages(CancellationToken ct) => [.. await repository.GetVipPackages(ct)];

    public async Task<List<IVipPackage>> GetAnonymousVipPackages(string? country, CancellationToken ct) =>
        [.. await repository.GetAnonymousVipPackages(country, ct)];

    public async Task<List<IContentBundlePackage>> GetContentBundles(CancellationToken ct) => [.. await repository.GetContentBundlePackages(ct)];

    public Task Purchase(IPackage package, CancellationToken ct) => package.Purchase(ct);

    public Task PurchaseAnonymous(IPackage package, CancellationToken ct) => package.PurchaseAnonymous(ct);

    /// <summary>
    /// A state that was never stored counts as no payment. Key and region must match those in
    /// PaymentState.Store.
    /// </summary>
    public bool IsPaymentInProgress() => caches.SessionCache.GetValue<PaymentState>(PaymentCacheConstant.PAYMENT_IN_PROGRESS, "") is { InProgress: true };
}
