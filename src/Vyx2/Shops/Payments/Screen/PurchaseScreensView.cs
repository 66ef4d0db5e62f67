/*
 * Shows the purchase screen as three tabs, each a page paired with a toggle. OnCreated wires the
 * toggles and pages once, and OnViewModelSet binds them to the view model. Tab changes flow both
 * ways: CurrentTab reaches the toggles through EnableTab, and a toggle that the player selects
 * reaches the view model through SetTab. Clicks on packages are passed on to the view model, which
 * decides what to do.
 */
using Engine.UI;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class PurchaseScreensView : ViewModelView<PurchaseScreenViewModel>
{
    /// <summary>
    /// Filled in OnCreated, before a toggle can call SetTab. SetTab looks keys up without a check,
    /// so it accepts only the three keys added there.
    /// </summary>
    private Dictionary<string, (SceneObject Page, Toggle Toggle)> tabs = [];

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private Toggle VipSubscriptionsShopToggle { get; set; } = null!;

    [Authored]
    private Toggle VipScreenToggle { get; set; } = null!;

    [Authored]
    private Toggle TopUpToggle { get; set; } = null!;

    [Authored]
    private SubscriptionScreen SubscriptionScreen { get; set; } = null!;

    [Authored]
    private VIPPackageScreen VipPackageScreen { get; set; } = null!;

    [Authored]
    private TopUpScreen TopUpScreen { get; set; } = null!;

    [Authored]
    private PetPreviewStage FirstPet { get; set; } = null!;

    [Authored]
    private PetPreviewStage SecondPet { get; set; } = null!;

    protected override void OnCreated()
    {
        tabs = new()
        {
            [VipShopType.SUBSCRIPTIONS] = (SubscriptionScreen.SceneObject, VipSubscriptionsShopToggle),
            [VipShopType.VIP_PACKAGES] = (VipPackageScreen.SceneObject, VipScreenToggle),
            [VipShopType.TOP_UPS] = (TopUpScreen.SceneObject, TopUpToggle),
        };
        foreach (var (key, (page, toggle)) in tabs)
        {
            // The pages start hidden, so that only the one chosen later through SetTab appears.
            page.SetActive(false);
            toggle.Changed.Add(isOn => SetTab(key, isOn));
        }

        // The handlers read ViewModel at the time of the click, so a click does nothing while
        // there is none.
        SubscriptionScreen.OnBuyPackage += package => ViewModel?.BuySubscription(package);
        TopUpScreen.OnBuyPackage += package => ViewModel?.BuyTopUp(package);
        VipPackageScreen.OnBuyPackage += package => ViewModel?.BuyVipPackage(package);

        // The two stages are created once and handed to all three pages, which therefore share
        // them.
        var (first, second) = (FirstPet.Create(this), SecondPet.Create(this));
        SubscriptionScreen.SetRenderToTextures(first, second);
        TopUpScreen.SetRenderToTextures(first, second);
        VipPackageScreen.SetRenderToTextures(first, second);
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.CurrentTab)).To(() => EnableTab(model.CurrentTab));
        Bind(nameof(model.Subscriptions)).To(() => SubscriptionScreen.InitializePackages(model.Subscriptions));
        Bind(nameof(model.VipPackages)).To(() => VipPackageScreen.InitializePackages(model.VipPackages));
        Bind(nameof(model.TopUps)).To(() => TopUpScreen.InitializePackages(model.TopUps));
        Bind(nameof(model.ActiveSubscription)).To(() => SubscriptionScreen.SetActiveSubscription(model.ActiveSubscription));
        // All the pages are blocked and not just the visible one, because the player could
        // otherwise switch tabs and click a package there during a purchase.
        Bind(nameof(model.ProcessingPurchase)).To(() =>
        {
            SubscriptionScreen.BlockInteraction(model.ProcessingPurchase);
            TopUpScreen.BlockInteraction(model.ProcessingPurchase);
            VipPackageScreen.BlockInteraction(model.ProcessingPurchase);
        });
        Bind(CloseButton).To(model.CloseCommand);
        // These are the same switches that CorrectTabForToggle uses, so the two must stay in step.
        // The top-up toggle has no switch.
        VipSubscriptionsShopToggle.SceneObject.SetActive(PurchaseScreenViewModel.ShowSubscriptions());
        VipScreenToggle.SceneObject.SetActive(PurchaseScreenViewModel.ShowVipScreen());
    }

    private void EnableTab(string key)
    {
        // An unknown key leaves the visible page and the toggles as they are.
        if (!tabs.TryGetValue(key, out var tab))
            return;

        // At first no toggle is selected. From now on the group must not allow that any more.
        tab.Toggle.IsOn = true;
        // Shows the page without relying on the toggle's change event. If that event has called
        // SetTab already, the second call changes nothing, because TabSwitched returns early for
        // the current tab.
        SetTab(key, isOn: true);
    }

    /// <summary>
    /// Handles the toggle that goes off as well as the one that goes on. The first only hides its
    /// page; the second also tells the view model.
    /// </summary>
    private void SetTab(string key, bool isOn)
    {
        tabs[key].Page.SetActive(isOn);
        if (!isOn)
            return;

        tabs[key].Toggle.Group?.AllowsNone = false;
        ViewModel?.TabSwitched(key);
    }
}
