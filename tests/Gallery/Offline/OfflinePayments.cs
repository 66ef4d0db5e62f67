using System.Globalization;
using Zephra.Core;
using Zephra.Shops;

namespace Gallery.Offline;

/// <summary>A catalogue that sells nothing, but has a sale and a campaign with five days left.</summary>
internal sealed class OfflinePayments : IPaymentsRepository
{
    public PaymentSale PaymentSale { get; } = new() { SaleType = SaleType.PriceSale };

    private static Contents Campaign => new()
    {
        Rewards = [new("campaignInfo", $"{{'Expires': '{CurrentServerTime.UtcNow.AddDays(5).ToString("yyyy/MM/dd", CultureInfo.InvariantCulture)}'}}", 1)],
    };

    public static void Install(IInjector injector)
    {
        injector.Register<IPaymentsService>(new PaymentsService(EventBus.Instance));
        injector.Register<IPaymentsController>(new PaymentsController(new CacheProvider(new TimeService()), new OfflinePayments()));
    }

    public Task<List<PackageData>> GetPackageDatas(CancellationToken ct) => Task.FromResult<List<PackageData>>([]);

    public Task<WelcomePackage?> GetWelcomePackage(CancellationToken ct) => Task.FromResult<WelcomePackage?>(null);

    public Task<IReadOnlyList<SubscriptionPackage>> GetSubscriptions(CancellationToken ct) => All<SubscriptionPackage>();

    public Task<IReadOnlyList<TopUpPackage>> GetTopUps(CancellationToken ct) => All(new TopUpPackage(PackageId.TOP_UP_DIAMOND, "", null) { Contents = Campaign });

    public Task<IReadOnlyList<VipPackage>> GetVipPackages(CancellationToken ct) => All<VipPackage>();

    public Task<IReadOnlyList<VipPackage>> GetAnonymousVipPackages(string? country, CancellationToken ct) =>
        All(new VipPackage(PackageId.GIFT_CERTIFICATE_DIAMOND, "", null, 365) { Contents = Campaign });

    public Task<IReadOnlyList<ContentBundlePackage>> GetContentBundlePackages(CancellationToken ct) => All<ContentBundlePackage>();

    public void ClearCache()
    {
    }

    private static Task<IReadOnlyList<T>> All<T>(params T[] packages) => Task.FromResult<IReadOnlyList<T>>(packages);
}
