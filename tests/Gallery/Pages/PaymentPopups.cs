/*
 * Builds a table from page names to delegates, each of which opens one payment or membership popup
 * with sample data. Nothing opens until a delegate is invoked, and the managers are looked up only
 * then. Most entries create a view model and pass it to one of the two Show overloads, which open
 * a matching popup and then assign the model. The entries that open a screen through the UI
 * manager use Shown instead, so their task ends once the screen reports that it has loaded.
 */
using Vyx2.Shops;
using Zephra.Core;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>The popups of payments that a player on a desktop never sees, or only as a subscriber.</summary>
internal static class PaymentPopups
{
    /// <summary>
    /// Each read builds a new dictionary. Keys are set through the indexer, so a repeated name
    /// would silently replace the earlier entry instead of throwing.
    /// </summary>
    public static IEnumerable<KeyValuePair<string, Func<Task>>> All => new Dictionary<string, Func<Task>>
    {
        ["payment-cant-claim"] = () => Show(new PaymentCantClaimPopupViewModel(Managers.LocalizationManager)),
        ["payment-cant-buy"] = () => Show(new PaymentProfileCantBuyProductPopupViewModel(Managers.LocalizationManager).WithContext("Gold")),
        ["payment-later"] = () => Show(new PaymentRetryLaterPopupViewModel(Managers.LocalizationManager)),
        ["payment-pending"] = () => Show(new PaymentExistingPurchasePendingPopupViewModel(Managers.LocalizationManager)),
        ["payment-declined"] = () => Show(new PaymentDeclinedPopupViewModel(Managers.LocalizationManager)),
        ["payment-not-allowed"] = () => Show(new PaymentPurchasingUnavailablePopupViewModel(Managers.LocalizationManager)),
        ["payment-failed"] = () => Show(new PaymentSignatureInvalidPopupViewModel(Managers.LocalizationManager)),
        ["payment-unknown"] = () => Show(new PaymentUnknownMobileErrorPopupViewModel(Managers.LocalizationManager)),
        ["payment-processing"] = () => Show(new PaymentProcessingViewModel(Managers.LocalizationManager, EventBus.Instance)),
        ["vip-recurring"] = () => Show(
            new RecurringUpgradeViewModel(Managers.LocalizationManager, EventBus.Instance).WithContext(Billed(PaymentPlatform.Web, PackageId.RECURRING_1M_NORMAL))),
        ["vip-phone-subscriber"] = () => Show(
            new VipMobileSubscriberViewModel(Managers.LocalizationManager, EventBus.Instance).WithContext(Billed(PaymentPlatform.Android, PackageId.SUBSCRIPTION_3M))),
        ["vip-web-subscriber"] = () => Show(
            new VipWebSubscriberViewModel(Managers.LocalizationManager, EventBus.Instance).WithContext(() => { }, Billed(PaymentPlatform.Web, PackageId.SUBSCRIPTION_1Y))),
        ["vip-unsubscribe"] = () => Show(
            new VipWebUnSubscribeViewModel(Managers.LocalizationManager, EventBus.Instance).WithContext(new Membership { LastTierExpiry = Renewal })),
        ["new-things"] = ShopPages.ShowNewThings,
        ["vip-gate"] = async () =>
            (await new ViewManager().OpenTemplateAsync<VIPGatingPopupView>("ui_become_vip_popup", "Front", default))!.ViewModel =
                new VIPGatingPopupViewModel().WithContext("", VipConstants.BECOME_VIP_TO_ENTER_CHATROOM),
        ["become-vip"] = () => Shown(Managers.UIManager.Open<BecomeVipPopup>("Front", parameters: BecomeVipPopup.CreateParameters(VipConstants.BECOME_VIP_TO_BUY_ITEM))),
        ["vip-header"] = () =>
        {
            // The headline is set right after opening, before the wait for loading begins.
            var header = Managers.UIManager.Open<VIPScreenHeader>("Front");
            header.SetHeadlineText(Managers.LocalizationManager.Translate("VYX2_TOPUPPACKAGES"));
            return Shown(header);
        },
    };

    /// <summary>
    /// A fixed moment in UTC, so the expiry handed to the models does not move with the clock.
    /// </summary>
    private static DateTime Renewal => new(2030, 3, 14, 12, 0, 0, DateTimeKind.Utc);

    private static Subscription Billed(PaymentPlatform platform, string packageId) => new(null, platform, Renewal, packageId, "", IsThisGame: true);

    /// <summary>
    /// The compiler picks this overload or the generic one by the model's base class. The popup
    /// must exist before it can take its model, so a null result from opening throws here.
    /// </summary>
    private static async Task Show(VipPopupViewModelBase model) => (await new ViewManager().OpenVipPopupAsync("Front", default))!.ViewModel = model;

    private static Task Shown(UILoadable screen) => Engine.App.Loop.Until(screen.IsLoaded);

    private static async Task Show(GenericPopupViewModel model) => (await new ViewManager().OpenGenericPopupAsync("Front", persistent: false, default))!.ViewModel = model;
}
