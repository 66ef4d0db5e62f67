using Vyx2.Shops;
using Zephra.Core;
using Zephra.Shops;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>The popups of payments that no player on a desktop can make appear.</summary>
internal static class PaymentPopups
{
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
        ["payment-processing"] = async () =>
            (await new ViewManager().OpenVipPopupAsync("Front", default))!.ViewModel = new PaymentProcessingViewModel(Managers.LocalizationManager, EventBus.Instance),
        ["new-things"] = ShopPages.ShowNewThings,
        ["vip-gate"] = async () =>
            (await new ViewManager().OpenTemplateAsync<VIPGatingPopupView>("ui_become_vip_popup", "Front", default))!.ViewModel =
                new VIPGatingPopupViewModel().WithContext("", VipConstants.BECOME_VIP_TO_ENTER_CHATROOM),
        ["become-vip"] = () => Shown(Managers.UIManager.Open<BecomeVipPopup>("Front", parameters: BecomeVipPopup.CreateParameters(VipConstants.BECOME_VIP_TO_BUY_ITEM))),
        ["vip-header"] = () =>
        {
            var header = Managers.UIManager.Open<VIPScreenHeader>("Front");
            header.SetHeadlineText(Managers.LocalizationManager.Translate("VYX2_TOPUPPACKAGES"));
            return Shown(header);
        },
    };

    private static Task Shown(UILoadable screen) => Engine.App.Loop.Until(screen.IsLoaded);

    private static async Task Show(GenericPopupViewModel model) => (await new ViewManager().OpenGenericPopupAsync("Front", persistent: false, default))!.ViewModel = model;
}
