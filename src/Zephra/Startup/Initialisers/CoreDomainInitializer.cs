/*
 * Binds interfaces to their implementations in the injector, one method for each feature.
 * Initialize runs all the groups, but each is public and can also be called alone. The methods
 * keep no state of their own: everything goes into the injector passed in. Only the payment
 * bindings depend on the platform and on what was registered before.
 */
using Zephra.Account;
using Zephra.Rewards;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Zephra.Startup;

/// <summary>Registers the services of the framework's features.</summary>
public static class CoreDomainInitializer
{
    /// <summary>
    /// A phone's IPlatformStore must be in the injector before this call, because
    /// InitializePayments looks for it and chooses its bindings by the answer.
    /// </summary>
    public static void Initialize(IInjector injector)
    {
        InitializeReports(injector);
        InitializePrivacy(injector);
        InitializeAccount(injector);
        InitializePayments(injector);
        InitializeLoginCalendar(injector);
        InitializeCollects(injector);
        InitializeBrowser(injector);
        InitializeGreeting(injector);
    }

    public static void InitializeReports(IInjector injector)
    {
        injector.Register<IReportService, ReportService>();
        injector.Register<IReportController, ReportController>();
    }

    public static void InitializePrivacy(IInjector injector)
    {
        injector.Register<IPrivacyService, PrivacyService>();
        injector.Register<IPrivacyController, PrivacyController>();
        injector.Register<IPermissionsService, PermissionsService>();
        // UserPermissionAdapter looks up IPrivacyController when it is asked, not when it is
        // constructed, so it does not rely on the order of these lines.
        injector.Register<IUserPermissionAdapter, UserPermissionAdapter>();
    }

    public static void InitializeAccount(IInjector injector)
    {
        injector.Register<IAccountService, AccountService>();
        injector.Register<IAccountRepository, AccountRepository>();
        injector.Register<IAccountController, AccountController>();
        injector.Register<ISubscriptionService, SubscriptionService>();
        injector.Register<ISubscriptionController, SubscriptionController>();
        injector.Register<IEmailValidationService, EmailValidationService>();
        injector.Register<IAccountRecoveryController, AccountRecoveryController>();
        injector.Register<IPersonalDetailsService, PersonalDetailsService>();
        injector.Register<IPersonalDetailsController, PersonalDetailsController>();
        // GeoLocationAdapter has no constructor parameters and calls CountryModel statically, so
        // it needs no other binding.
        injector.Register<IGeoLocationAdapter, GeoLocationAdapter>();
    }

    public static void InitializeLoginCalendar(IInjector injector)
    {
        injector.Register<ILoginCalendarService, LoginCalendarService>();
        injector.Register<ILoginCalendarController, LoginCalendarController>();
    }

    public static void InitializeCollects(IInjector injector)
    {
        injector.Register<ICollectsService, CollectsService>();
        injector.Register<ICollectsController, CollectsController>();
    }

    /// <summary>
    /// Payments go through the store of a phone if its program has already registered an <see cref="IPlatformStore"/>, otherwise
    /// through the web.
    /// </summary>
    public static void InitializePayments(IInjector injector)
    {
        injector.Register<IPaymentsService, PaymentsService>();
        injector.Register<IPaymentPages, PaymentPages>();
        // Both conditions are needed: a phone without a registered store takes the web branch.
        // Elsewhere the platform check already decides, and the store is not looked up.
        if (Platform.IsMobile && injector.GetInstance<IPlatformStore>() is not null)
        {
            // The name is compared exactly, so a mobile platform with any name but "ios" gets the
            // Android store. IIAPStore is bound in this branch only; code that also runs with web
            // payments cannot count on it from here.
            injector.Register(typeof(IIAPStore), Platform.OSName == "ios" ? typeof(AppleIAPStore) : typeof(AndroidIAPStore));
            injector.Register<IIAPService, IAPServiceMobile>();
        }
        else
        {
            // Each branch binds IIAPService once, so the code that uses it need not know which way
            // payments go.
            injector.Register<IIAPService, IAPServiceWeb>();
        }

        // These bindings are the same for store and web payments, and therefore stand outside the
        // branches.
        injector.Register<IOfferService, OfferService>();
        injector.Register<IPaymentsRepository, PaymentsRepository>();
        injector.Register<IPaymentsController, PaymentsController>();
    }

    public static void InitializeBrowser(IInjector injector)
    {
        injector.Register<IBrowserService, BrowserService>();
        injector.Register<IBrowserController, BrowserController>();
    }

    public static void InitializeGreeting(IInjector injector)
    {
        injector.Register<IGreetingService, GreetingService>();
        injector.Register<IGreetingController, GreetingController>();
    }
}
