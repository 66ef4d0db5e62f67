/*
 * Checks the shop: how offers become packages, which subscriptions can be had, when the welcome
 * offer runs and who sees its countdown, and how refused receipts are read. World plays the
 * services that the shop asks, and the constructor registers it with the injector before building
 * the PaymentsController over its repository, cache and config. A test sets the properties of
 * World and the settings first and then asks the controller. The Offer method builds the raw
 * offers that World hands out as package data.
 */
using System.Globalization;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Shops;

namespace Zephra.Tests.Shops;

public sealed class CatalogueTests : IDisposable
{
    private static readonly DateTime Created = new(2024, 11, 1, 0, 0, 0, DateTimeKind.Utc);

    private readonly Runtime runtime = new();
    private readonly World world = new();
    private readonly ConfigRepository settings = new();
    private readonly RecordingLog log;
    private readonly PaymentsController payments;

    /// <summary>
    /// The registrations come before the controller, because its repository is given the injector
    /// and may look services up in it.
    /// </summary>
    public CatalogueTests()
    {
        log = RecordingLog.Install();
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IIAPService>(world);
        injector.Register<IAccountController>(world);
        injector.Register<ISubscriptionController>(world);
        injector.Register<ITimeService>(world);
        injector.Register<IGeoLocationAdapter>(world);
        injector.Register<IUserPermissionAdapter>(world);
        injector.Register<IConfigProvider>(new ConfigProvider(settings));
        var caches = new CacheProvider(world);
        payments = new PaymentsController(caches, new PaymentsRepository(world, world, caches, injector));
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void A_newer_catalogue_changes_a_package_in_place_with_its_sale_and_its_product()
    {
        world.Offers = [Offer("6010", days: 90)];
        var package = (VipPackage)Assert.Single(Finish(payments.GetVipPackages(default)));
        List<string?> changes = [];
        payments.PaymentSale.PropertyChanged += (_, e) => changes.Add(e.PropertyName);
        world.Offers = [Offer("2010", days: 7), Offer("6010", days: 90, price: 499, sale: "Summer")];
        // Still one package: the first load is cached, and the newer offers count only after
        // SetupPackages.
        Assert.Single(Finish(payments.GetVipPackages(default)));

        Finish(payments.SetupPackages(default));

        // The old object moves to second place and is changed there, so whoever holds or watches
        // it sees the new price.
        Assert.Same(package, Finish(payments.GetVipPackages(default))[1]);
        // 499 is below the standard 1200, hence a price sale; 4.99 over 90 days, or three months,
        // gives 1.66 a month.
        Assert.Equal(("cheap", SaleType.PriceSale, "1.66 shells"), (package.StoreId, package.Sale.SaleType, package.MonthlyCost));
        Assert.Contains(nameof(PaymentSale.HasAnySale), changes);
    }

    [Theory]
    [InlineData(null, "Summer", SaleType.ResourcesSale)]
    [InlineData("VipCurrencyBonus", "Summer", SaleType.None)]
    [InlineData(null, null, SaleType.None)]
    public void A_bonus_is_a_sale_unless_members_always_get_it(string? variant, string? sale, SaleType type)
    {
        var offer = Offer("2002", days: 30, sale: sale);
        // The bonuses are added to the content: 100 and 20 give 120, 30 and 7 days give 37, while
        // the hat stays a reward. The extra days alone make no sale, as the VipCurrencyBonus case
        // shows.
        offer.Content.BundledItems!.AddRange([new(100, "", "SoftCurrency", null), new(20, "", "SoftCurrencyBonus", variant), new(7, "", "DaysVipBonus", null), new(1, "", "hat", "{}")]);

        var data = offer.ToPackageData();

        Assert.Equal((type, 100, 30), (data.Sale.SaleType, data.Sale.OriginalSoftCurrency, data.Sale.OriginalVipDays));
        Assert.Equal((120, 37, "hat"), (data.Content.SoftCurrency, data.Content.VipDays, Assert.Single(data.Content.Rewards).Type));
    }

    [Theory]
    [InlineData(true, SubscriptionState.Active)]
    [InlineData(false, SubscriptionState.ActiveOtherGame)]
    public void Subscriptions_are_marked_by_their_length_and_one_without_days_is_left_out(bool isThisGame, SubscriptionState own)
    {
        // The offer of 0 days is dropped with one logged error, which leaves 30, 90 and 365. Next
        // to the held 90 the shorter one is disabled and the longer one is an upgrade.
        world.Offers = [.. new[] { 30, 90, 0, 365 }.Select(days => Offer($"{days}", days, renews: true))];
        world.Subscription = new Subscription("", PaymentPlatform.Web, Created, "90", "Other", isThisGame);

        var packages = Finish(payments.GetSubscriptions(default));

        Assert.Equal([SubscriptionState.Disabled, own, SubscriptionState.Upgradable], packages.Select(package => package.State));
        Assert.Single(log.Errors);
        // Even the 365-day upgrade is refused while this subscription is held, and the purchase
        // does not reach the service.
        Assert.Throws<InvalidOperationException>(() => Finish(payments.Purchase(packages[2], default)));
        Assert.Empty(world.Bought);
    }

    [Theory]
    [InlineData("2024-11-03 00:00", null)]
    [InlineData("2024-11-03 00:01", "2024-11-10 00:00")]
    [InlineData("2024-11-10 00:00", "2024-11-10 00:00")]
    [InlineData("2024-11-10 00:01", null)]
    [InlineData("2024-12-01 16:59", null)]
    [InlineData("2024-12-01 17:00", "2024-12-04 17:00")]
    [InlineData("2024-12-04 17:01", null)]
    public void The_welcome_offer_runs_in_its_days_and_in_those_of_a_special_offer(string now, string? end)
    {
        // The offer starts two days after creation, with that very moment still outside, and ends
        // seven days later with the last moment inside.
        settings.Set("welcome_offer_days_from_creation_start_offset", 2);
        settings.Set("welcome_offer_duration", 7);
        // The day stands before the month, and the offset counts: 18:00+01:00 is 17:00 UTC. Here
        // the first moment belongs to the offer, and so does the last, three days on.
        settings.Set("special_offer_start_date", "01/12/2024 18:00+01:00");
        settings.Set("special_offer_duration", 3);
        (world.Now, world.Offers) = (DateTime.Parse(now, CultureInfo.InvariantCulture), [Offer("100000", days: 14, type: "Trial")]);

        Assert.Equal(end, Finish(payments.GetWelcomePackage(default))?.Expiration.ToString("yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture));
    }

    [Theory]
    [InlineData("DE", true, false, false)]
    [InlineData("de", false, false, true)]
    [InlineData("dk", true, false, true)]
    [InlineData("dk", true, false, false, "DE")]
    [InlineData("dk", false, true, null)]
    public void A_german_child_sees_no_countdown_and_a_member_no_offer(string country, bool isUnderage, bool isVip, bool? hasTimer, string flag = "DK")
    {
        // The country is known from two places, this model and the look-up in World; DE in either
        // one hides the countdown from a child, while a German adult keeps it.
        Managers.GlobalValuesManager.Set<CurrentCountryModel>(CountryModel.GetCountryModelFromCultureOrRegion(flag));
        // No start offset is set and the clock stands an hour after creation, so the offer is
        // running.
        settings.Set("welcome_offer_duration", 7);
        world.Country = country;
        world.IsUnderage = isUnderage;
        world.IsVip = isVip;
        world.Offers = [Offer("100000", days: 14, type: "Trial")];

        // Null means that there is no package at all, which is what a member gets.
        Assert.Equal(hasTimer, Finish(payments.GetWelcomePackage(default))?.CanShowPaymentTimer);
    }

    /// <summary>
    /// The reason counts only together with code 7014: 10 is final there, but with code 500 it
    /// means another try later, as the reason 5 does.
    /// </summary>
    [Theory]
    [InlineData(7014, 10, PaymentBackendFailureReason.ProfileCanNotBuy)]
    [InlineData(7014, 8, PaymentBackendFailureReason.CanNotClaim)]
    [InlineData(7014, 18, PaymentBackendFailureReason.IllegalPurchase)]
    [InlineData(7014, 5, PaymentBackendFailureReason.ShouldRetryLater)]
    [InlineData(500, 10, PaymentBackendFailureReason.ShouldRetryLater)]
    public void Only_a_known_refusal_of_a_receipt_is_final(int code, int reason, PaymentBackendFailureReason meaning) =>
        Assert.Equal(meaning, ErrorTranslator.Translate(new CallbackOrderV2Response(code, reason, "")));

    /// <summary>
    /// The price equals the standard cost unless a test lowers it, and a sale name alone makes no
    /// price sale.
    /// </summary>
    private static Offer Offer(string id, int days, int price = 1200, string? sale = null, bool renews = false, string type = "VipPackage") => new()
    {
        Id = "offer-" + id,
        GameProductId = id,
        AutoRenewableSubscription = renews,
        Cost = new OfferCost(price, "", "shells"),
        StandardCost = new OfferCost(1200, "", "shells"),
        PricingStrategyName = sale,
        PspProductIds = [new PspProduct("", "regular", "", "cheap")],
        Content = new OfferContent([new BundledItem(days, "", "DaysVip", null)], id, id, false, type),
    };

    /// <summary>All that the catalogue asks of the rest of the game.</summary>
    private sealed class World
        : IOfferService, IIAPService, IAccountController, IAccount, ISubscriptionController, ITimeService, IGeoLocationAdapter, IUserPermissionAdapter
    {
        public List<Offer> Offers { get; set; } = [];

        public List<Package> Bought { get; } = [];

        public ISubscription? Subscription { get; set; }

        /// <summary>
        /// The type name is needed here, because World has a Created of its own that hides the
        /// outer one.
        /// </summary>
        public DateTime Now { get; set; } = CatalogueTests.Created.AddHours(1);

        public string Country { get; set; } = "dk";

        public bool IsUnderage { get; set; }

        public bool IsVip { get; set; }

        public bool IsRegistered => true;

        public DateTime Created => CatalogueTests.Created;

        public string Id => "";

        public string Name => "";

        public string Region => "";

        /// <summary>
        /// Offers are converted anew at each call, so a package that stays the same object across
        /// loads was kept by the shop.
        /// </summary>
        public Task<List<PackageData>> GetAllPackages(CancellationToken ct) => Task.FromResult(Offers.ConvertAll(OfferExtensions.ToPackageData));

        public Task<List<PackageData>> GetAnonymousPackages(CancellationToken ct) => GetAllPackages(ct);

        public Task SetupPackages(List<PackageData> packages, CancellationToken ct) => Task.CompletedTask;

        public Task Purchase(Package package, CancellationToken ct)
        {
            // Noted so that a test can tell whether a purchase got this far.
            Bought.Add(package);
            return Task.CompletedTask;
        }

        public Task PurchaseAnonymous(Package package, CancellationToken ct) => Purchase(package, ct);

        public Task<string> GetProductName(string productId, CancellationToken ct) => Task.FromResult(productId);

        public Task<IAccount> GetMyAccount(CancellationToken ct) => Task.FromResult<IAccount>(this);

        public Task<bool> DeleteMyAccount(CancellationToken ct) => Task.FromResult(false);

        public Task<ISubscription?> GetActiveSubscription(CancellationToken ct) => Task.FromResult(Subscription);

        public DateTime GetSystemTime() => Now;

        public DateTime GetServerTime() => Now;

        public DateTime GetServerTimeLocal() => Now;

        public Task<string?> GetGeoCountry(CancellationToken token) => Task.FromResult<string?>(Country);

        public Task<bool> IsUserUnderage(CancellationToken token) => Task.FromResult(IsUnderage);
    }
}
