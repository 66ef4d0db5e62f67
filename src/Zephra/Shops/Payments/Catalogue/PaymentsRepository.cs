/*
 * Fetches the offers, lets the payment service prepare them, and splits them by kind into lists
 * kept in fields. The getters first await GetPackageDatas, whose session cache runs UpdatePackages
 * when it has no valid entry, and then read their field. The former lists go back into the
 * handlers, so that package objects survive a reload. Anonymous offers bypass this cache and are
 * fetched on each call, but they set the same PaymentSale.
 */
namespace Zephra.Shops;

public sealed class PaymentsRepository(IOfferService offers, IIAPService iapService, ICacheProvider caches, IInjector injector) : IPaymentsRepository
{
    private const string CacheKey = "AllPackages";

    private static readonly TimeSpan CacheTime = TimeSpan.FromMinutes(5);

    /// <summary>
    /// Keeps two calls from refreshing anonymousVipPackages at the same time; the other lists are
    /// filled without it.
    /// </summary>
    private readonly SimpleLock anonymousLock = new();
    private readonly VipPackageHandler vipHandler = new();
    private readonly TopUpPackageHandler topUpHandler = new();
    private readonly ContentBundlePackageHandler bundleHandler = new();
    /// <summary>
    /// This handler and the next need objects in their constructors, which the injector supplies.
    /// </summary>
    private readonly SubscriptionPackageHandler subscriptionHandler = injector.Create<SubscriptionPackageHandler>()!;
    private readonly WelcomePackageHandler welcomeHandler = injector.Create<WelcomePackageHandler>()!;

    private IReadOnlyList<VipPackage> vipPackages = [];
    /// <summary>
    /// Kept apart from vipPackages, so that anonymous offers refresh just the objects that came
    /// from anonymous offers.
    /// </summary>
    private IReadOnlyList<VipPackage> anonymousVipPackages = [];
    private IReadOnlyList<TopUpPackage> topUps = [];
    private IReadOnlyList<ContentBundlePackage> bundles = [];
    private IReadOnlyList<SubscriptionPackage> subscriptions = [];
    private WelcomePackage? welcomePackage;

    public PaymentSale PaymentSale { get; } = new();

    /// <summary>
    /// The cached value is the list of raw records; the typed lists are filled as a side effect of
    /// UpdatePackages.
    /// </summary>
    public async Task<List<PackageData>> GetPackageDatas(CancellationToken ct) =>
        (await caches.SessionCache.FromSource(() => UpdatePackages(ct)).WithAbsoluteExpiration(CacheTime).ForToday().GetValueAsync(CacheKey, PaymentCacheConstant.REGION, ct))!;

    public Task<WelcomePackage?> GetWelcomePackage(CancellationToken ct) => WhenFresh(() => welcomePackage, ct);

    public Task<IReadOnlyList<SubscriptionPackage>> GetSubscriptions(CancellationToken ct) => WhenFresh(() => subscriptions, ct);

    public Task<IReadOnlyList<TopUpPackage>> GetTopUps(CancellationToken ct) => WhenFresh(() => topUps, ct);

    public Task<IReadOnlyList<VipPackage>> GetVipPackages(CancellationToken ct) => WhenFresh(() => vipPackages, ct);

    public Task<IReadOnlyList<ContentBundlePackage>> GetContentBundlePackages(CancellationToken ct) => WhenFresh(() => bundles, ct);

    /// <remarks>Always gives the offers for the program's current country; the parameter is ignored.</remarks>
    public async Task<IReadOnlyList<VipPackage>> GetAnonymousVipPackages(string? country, CancellationToken ct)
    {
        using var held = await anonymousLock.Hold(ct);
        var records = await Prepare(await offers.GetAnonymousPackages(ct), ct);
        return anonymousVipPackages = vipHandler.GetPackages(anonymousVipPackages, records);
    }

    /// <summary>
    /// Drops the cached records but leaves the fields, because the next load needs their objects to
    /// refresh them.
    /// </summary>
    public void ClearCache() => caches.SessionCache.ClearRegion(PaymentCacheConstant.REGION);

    private async Task<T> WhenFresh<T>(Func<T> read, CancellationToken ct)
    {
        // The field is read through the delegate after this await, because a reload puts a new
        // list into it. A list passed in directly would be the one from before the reload.
        await GetPackageDatas(ct);
        return read();
    }

    private async Task<List<PackageData>> UpdatePackages(CancellationToken ct)
    {
        var records = await Prepare(await offers.GetAllPackages(ct), ct);
        vipPackages = vipHandler.GetPackages(vipPackages, records);
        topUps = topUpHandler.GetPackages(topUps, records);
        bundles = bundleHandler.GetPackages(bundles, records);
        subscriptions = await subscriptionHandler.GetPackagesAsync(subscriptions, records, ct);
        welcomePackage = await welcomeHandler.GetPackageAsync(records, ct);
        return records;
    }

    private async Task<List<PackageData>> Prepare(List<PackageData> records, CancellationToken ct)
    {
        // Comes first, because a phone's store may change prices and remove records, and both the
        // sale and the packages must be taken from what is left.
        await iapService.SetupPackages(records, ct);
        // The first record on sale decides for the whole shop: if the second and third of three
        // records are on sale, the name and type come from the second.
        if (records.Find(record => record.Sale.HasAnySale) is { Sale: var sale })
            (PaymentSale.Name, PaymentSale.SaleType) = (sale.Name, sale.SaleType);
        else
            PaymentSale.Reset();
        return records;
    }
}
