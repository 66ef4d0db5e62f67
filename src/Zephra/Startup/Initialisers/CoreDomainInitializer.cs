using Zephra.Permissions;

namespace Zephra.Startup;

/// <summary>Registers the services of the framework's features.</summary>
public static class CoreDomainInitializer
{
    public static void Initialize(IInjector injector)
    {
        InitializePrivacy(injector);
        InitializeAccount(injector);
        InitializePayments(injector);
        InitializeLoginCalendar(injector);
        InitializeCollects(injector);
        InitializeBrowser(injector);
        InitializeGreeting(injector);
    }

    public static void InitializePrivacy(IInjector injector)
    {
        FeatureTypes.Register(injector, ("IPrivacyService", "PrivacyService"), ("IPrivacyController", "PrivacyController"));
        injector.Register<IPermissionsService, PermissionsService>();
        injector.Register<IUserPermissionAdapter, UserPermissionAdapter>();
    }

    public static void InitializeAccount(IInjector injector)
    {
        FeatureTypes.Register(injector, ("IAccountService", "AccountService"));
        injector.Register<IAccountRepository, AccountRepository>();
        FeatureTypes.Register(
            injector,
            ("IAccountController", "AccountController"),
            ("ISubscriptionService", "SubscriptionService"),
            ("ISubscriptionController", "SubscriptionController"));
        injector.Register<IGeoLocationAdapter, GeoLocationAdapter>();
    }

    /// <summary>Phones pay through their store, all others through the web.</summary>
    public static void InitializePayments(IInjector injector)
    {
        FeatureTypes.Register(injector, ("IPaymentsService", "PaymentsService"));
        var store = Platform.OSName switch
        {
            "ios" => "AppleIAPStore",
            "android" or "chromebook" => "AndroidIAPStore",
            _ => null,
        };
        if (store is not null)
            FeatureTypes.Register(injector, ("IIAPStore", store));
        FeatureTypes.Register(
            injector,
            ("IIAPService", store is null ? "IAPServiceWeb" : "IAPServiceMobile"),
            ("IOfferService", "OfferService"),
            ("IPaymentsRepository", "PaymentsRepository"),
            ("IPaymentsController", "PaymentsController"));
    }

    public static void InitializeLoginCalendar(IInjector injector) => FeatureTypes.Register(
        injector, ("ILoginCalendarService", "LoginCalendarService"), ("ILoginCalendarController", "LoginCalendarController"));

    public static void InitializeCollects(IInjector injector) => FeatureTypes.Register(
        injector, ("ICollectsService", "CollectsService"), ("ICollectsController", "CollectsController"));

    public static void InitializeBrowser(IInjector injector) => FeatureTypes.Register(
        injector, ("IBrowserService", "BrowserService"), ("IBrowserController", "BrowserController"));

    public static void InitializeGreeting(IInjector injector) => FeatureTypes.Register(
        injector, ("IGreetingService", "GreetingService"), ("IGreetingController", "GreetingController"));
}
