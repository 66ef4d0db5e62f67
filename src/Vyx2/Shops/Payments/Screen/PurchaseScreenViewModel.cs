/*
 * Holds the state of the purchase screen and turns a click on a package into a purchase.
 * WithContext sets the tab first and then starts two loads side by side, whose results reach the
 * view as property changes. A purchase from any tab runs through Start and BuyAndClose, which
 * closes the screen once the purchase has started or was aborted. The current tab, the active
 * subscription and the flags beside them decide which warning is published.
 */
using Vyx2.Account;
using Vyx2.Analytics;
using Vyx2.Core;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Shops;
using Zephra.UI;
using static Zephra.Shops.VipShopType;

namespace Vyx2.Shops;

public sealed class PurchaseScreenViewModel(
    ISubscriptionController subscriptionController,
    IPaymentsController payments,
    IPaymentsService paymentsService,
    IEventBus eventBus,
    IAnalyticsPathManager paths,
    IVIPGatingController gates)
    : PackageBuyerViewModel(payments)
{
    /// <summary>
    /// Read when the view model is created, so it holds the value from before the screen was used.
    /// </summary>
    private readonly PaymentsGender chosenBefore = paymentsService.Gender;
    private string currentTab = "";
    /// <summary>
    /// Stays true until the player first switches to another tab. Until then a member without a
    /// subscription gets no warning on VIP_PACKAGES.
    /// </summary>
    private bool firstTimeOpened = true;
    /// <summary>
    /// Tells "no subscription" from "not loaded yet", since ActiveSubscription is null in both
    /// cases. Without it, a tab switch during loading could warn a member who does have a
    /// subscription.
    /// </summary>
    private bool knowsSubscription;

    public List<ISubscriptionPackage>? Subscriptions { get; private set => SetField(ref field, value); }

    public List<IVipPackage>? VipPackages { get; private set => SetField(ref field, value); }

    public List<ITopUpPackage>? TopUps { get; private set => SetField(ref field, value); }

    public ISubscription? ActiveSubscription { get; private set => SetField(ref field, value); }

    public string DefaultTab { get; private set => SetField(ref field, CorrectTabForToggle(value)); } = "";

    public string CurrentTab
    {
        get => currentTab;
        // Raises a change event, to which the view answers by selecting the tab. TabSwitched
        // writes the field directly instead.
        set => SetField(ref currentTab, CorrectTabForToggle(value));
    }

    public ICommand CloseCommand => field ??= new CloseViewModelCommand(this);

    /// <summary>Children without a yes from their parents can become VIPs by a package only, so they see those first.</summary>
    private static bool CanOnlyBuyPackages => AccountGate.IsOpen(Wish.Buy) && !AccountGate.IsOpen(Wish.Subscribe);

    private static bool IsMember => Current.Profile?.IsMember == true;

    public static bool ShowSubscriptions() => DataModels.Get<RemoteConfigData>().ShowSubscriptionsTab;

    public static bool ShowVipScreen() => DataModels.Get<RemoteConfigData>().ShowVipTab;

    public PurchaseScreenViewModel WithContext(string defaultTab)
    {
        // A child who may only buy packages and asks for SUBSCRIPTIONS gets VIP_PACKAGES. If the
        // VIP tab is switched off, CorrectTabForToggle turns that back into SUBSCRIPTIONS.
        var tab = CorrectTabForToggle(defaultTab == SUBSCRIPTIONS && CanOnlyBuyPackages ? VIP_PACKAGES : defaultTab);
        (DefaultTab, CurrentTab) = (tab, tab);
        // Has to follow the assignment of the tabs, because FetchPackages takes its order from
        // DefaultTab and the warnings depend on CurrentTab. WhenAll waits for both loads even if
        // one fails, so a failure is reported only after both have ended.
        Task.WhenAll(FetchActiveSubscription(), FetchPackages()).ReportingFailures().Detach("The purchase screen stays empty");
        TellOfPaymentInProgress();
        return this;
    }

    /// <summary>Stores the tab that the player has selected. Raises no change event, because the view shows that tab already.</summary>
    public void TabSwitched(string tab)
    {
        if (tab == currentTab)
            return;

        (firstTimeOpened, currentTab) = (false, tab);
        // Before the subscription is known the check is left to FetchActiveSubscription, which
        // makes it for the tab that is current by then.
        if (knowsSubscription)
            CheckForActiveSubscriptionRelatedWarnings();
    }

    public void BuySubscription(ISubscriptionPackage subscription)
    {
        if (ProcessingPurchase)
            return;

        // The order of the checks matters: a player whose subscription is recurring gets this
        // event instead of a purchase, whatever the state of the clicked package. An upgradable
        // package leads to the help article, and only the remaining cases can reach registration
        // or Subscribe.
        if (ActiveSubscription?.IsRecurringPayment() == true)
        {
            eventBus.Publish(new RecurringUpgradeOpenEvent(ActiveSubscription));
        }
        else if (subscription.State == SubscriptionState.Upgradable)
        {
            eventBus.Publish(new URLEvent(URLEventType.OPEN_URL, GameConfig.Instance.URLConfig.GetArticleUrl(HelpDeskArticle.UpgradeSubscription)));
            Close();
        }
        else if (!VIPUtils.TriggerRegistrationIfRequired(subscription.Id))
        {
            Subscribe(subscription).Detach("Nothing was subscribed");
        }
    }

    public void BuyTopUp(ITopUpPackage topUp)
    {
        if (ProcessingPurchase || VIPUtils.TriggerRegistrationIfRequired(topUp.Id))
            return;

        // A top-up for VIPs only is not bought while the gate's conditions are unmet; the gate
        // controller is told instead. Other top-ups skip the gate.
        if (topUp.VipOnly && !gates.ConditionsMet(VIPGatingEventType.VIP_CAN_BUY_DIAMOND_TOPUP))
            gates.NotifyConditionsNotMet(VIPGatingEventType.VIP_CAN_BUY_DIAMOND_TOPUP);
        else
            Start(topUp, () => PurchaseAsMoment(topUp, "Buy TopUp"));
    }

    /// <summary>Buys a package. The purchase continues even if the screen is closed.</summary>
    public void BuyVipPackage(IPackage package)
    {
        if (!VIPUtils.TriggerRegistrationIfRequired(package.Id))
            Start(package, () => Payments.Purchase(package, CancellationToken.None));
    }

    public override void Dispose()
    {
        base.Dispose();
        // While a purchase is running the gender is left alone here, and BuyAndClose restores it
        // when the purchase attempt ends.
        if (!ProcessingPurchase)
            RestoreGender();
    }

    /// <summary>
    /// Replaces a tab that the remote configuration hides with the other one that it can hide.
    /// TOP_UPS and unknown names pass unchanged.
    /// </summary>
    private static string CorrectTabForToggle(string tab) => tab switch
    {
        SUBSCRIPTIONS when !ShowSubscriptions() => VIP_PACKAGES,
        VIP_PACKAGES when !ShowVipScreen() => SUBSCRIPTIONS,
        _ => tab,
    };

    /// <summary>Only registered players can subscribe, because others cannot reach the account page, where subscriptions end.</summary>
    private async Task Subscribe(ISubscriptionPackage subscription)
    {
        if (await AccountGate.Pass(Wish.Subscribe, Lifetime))
            Start(subscription, () => PurchaseAsMoment(subscription, "Buy Subscription"));
    }

    private async Task FetchActiveSubscription()
    {
        ActiveSubscription = await subscriptionController.GetActiveSubscription(Lifetime);
        // Set only after the await, so a failed request leaves it false and no warning is drawn
        // from a missing answer.
        knowsSubscription = true;
        CheckForActiveSubscriptionRelatedWarnings();
    }

    private async Task FetchPackages()
    {
        // The lists load one after another, beginning with the tab that the player sees first.
        // With VIP_PACKAGES as the default, the order is VIP packages, subscriptions, top-ups.
        // Hidden tabs are skipped, and an exception leaves the lists after it null.
        string[] order = DefaultTab switch
        {
            SUBSCRIPTIONS => [SUBSCRIPTIONS, TOP_UPS, VIP_PACKAGES],
            VIP_PACKAGES => [VIP_PACKAGES, SUBSCRIPTIONS, TOP_UPS],
            _ => [TOP_UPS, SUBSCRIPTIONS, VIP_PACKAGES],
        };
        foreach (var tab in order)
        {
            if (tab == TOP_UPS)
                TopUps = await Payments.GetTopUps(Lifetime);
            else if (tab == SUBSCRIPTIONS && ShowSubscriptions())
                Subscriptions = await Payments.GetSubscriptions(Lifetime);
            else if (tab == VIP_PACKAGES && ShowVipScreen())
                VipPackages = await Payments.GetVipPackages(Lifetime);
        }
    }

    private void CheckForActiveSubscriptionRelatedWarnings()
    {
        // For example, a member without a subscription who lands on VIP_PACKAGES is not warned.
        // Switching to SUBSCRIPTIONS publishes the first warning, and going back publishes the
        // last one, because firstTimeOpened is false by then. On SUBSCRIPTIONS a subscription that
        // is not recurring gives no warning, and TOP_UPS gives none at all.
        EventBase? warning = (CurrentTab, ActiveSubscription) switch
        {
            (SUBSCRIPTIONS, null) when IsMember => new VipAlreadyNoSubscriptionOpenEvent(),
            (SUBSCRIPTIONS, { } subscription) when subscription.IsRecurringPayment() => new RecurringUpgradeOpenEvent(subscription),
            (VIP_PACKAGES, { } subscription) => new ActiveSubscriberFromVipPackageOpenEvent(subscription),
            (VIP_PACKAGES, null) when IsMember && !firstTimeOpened => new VipAlreadyNoSubscriptionFromVipPackageOpenEvent(),
            _ => null,
        };
        if (warning is not null)
            eventBus.Publish(warning);
    }

    /// <summary>
    /// The moment ends in the finally block, so it is also ended when the purchase throws or is
    /// cancelled. The user is marked as a payer only if Purchase returns without an exception.
    /// </summary>
    private async Task PurchaseAsMoment(IPackage package, string moment)
    {
        VYX2Analytics.StartMoment(moment, allowScreenshot: true);
        try
        {
            await Payments.Purchase(package, Lifetime);
            VYX2Analytics.SetUserAsPayer();
        }
        finally
        {
            VYX2Analytics.EndMoment(moment);
        }
    }

    private void Start(IPackage package, Func<Task> purchase) => BuyAndClose(package, purchase).Detach("A purchase did not begin");

    /// <summary>
    /// If the screen was closed during the purchase, Dispose has left the gender unrestored, so
    /// that is done here. Otherwise a started or aborted purchase closes the screen, and any other
    /// outcome keeps it open.
    /// </summary>
    private async Task BuyAndClose(IPackage package, Func<Task> purchase)
    {
        var outcome = await Buy(purchase);
        if (outcome == Outcome.Started)
            paths.TraversePath("vip", "vip_" + package.Id, "client");
        if (IsClosed)
            RestoreGender();
        else if (outcome is Outcome.Started or Outcome.Aborted)
            Close();
    }

    /// <summary>
    /// Restores the gender chosen before, so that looking at the other gender's items does not change the next package. A purchase that goes on after the
    /// screen has closed still needs the choice.
    /// </summary>
    private void RestoreGender() => paymentsService.Gender = chosenBefore;
}
