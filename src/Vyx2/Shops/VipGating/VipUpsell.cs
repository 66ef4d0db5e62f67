using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Opens the popup that offers the package that the player needs.</summary>
internal static class VipUpsell
{
    /// <param name="origin">The name of the place where the offer is shown, for analytics; may be empty.</param>
    /// <param name="layer">The layer on which the popup opens.</param>
    /// <param name="headlineKey">The localization key of the text that says what the player would get.</param>
    /// <param name="wanted">The purchase that the player tried, if any.</param>
    public static void Show(string origin, string layer, string headlineKey, BuyVipGatingEvent? wanted = null) =>
        Open("upsell_vip_popup_" + origin, layer, headlineKey, wanted).Detach("The player was not offered what he needs");

    private static async Task Open(string origin, string layer, string headlineKey, BuyVipGatingEvent? wanted)
    {
        Managers.ViewManager.CloseAll<VIPGatingPopupUpsellView>(force: false);
        if (await Managers.ViewManager.OpenTemplateAsync<VIPGatingPopupUpsellView>("ui_become_vip_popup_upsell", layer, CancellationToken.None) is { } view)
            view.ViewModel = ViewModelFactory.Create<VIPGatingPopupUpsellViewModel>().WithContext(origin, headlineKey, wanted);
    }
}
