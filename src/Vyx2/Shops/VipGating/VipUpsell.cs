using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Offers the player what he would need for what he wants.</summary>
internal static class VipUpsell
{
    /// <param name="origin">How analytics calls the place where he met the offer; it may be empty.</param>
    /// <param name="layer">Where the popup comes to the front.</param>
    /// <param name="headlineKey">What he would get.</param>
    /// <param name="wanted">What he wanted to buy.</param>
    public static void Show(string origin, string layer, string headlineKey, BuyVipGatingEvent? wanted = null) =>
        Open("upsell_vip_popup_" + origin, layer, headlineKey, wanted).Detach("The player was not offered what he needs");

    private static async Task Open(string origin, string layer, string headlineKey, BuyVipGatingEvent? wanted)
    {
        Managers.ViewManager.CloseAll<VIPGatingPopupUpsellView>(force: false);
        if (await Managers.ViewManager.OpenTemplateAsync<VIPGatingPopupUpsellView>("ui_become_vip_popup_upsell", layer, CancellationToken.None) is { } view)
            view.ViewModel = ViewModelFactory.Create<VIPGatingPopupUpsellViewModel>().WithContext(origin, headlineKey, wanted);
    }
}
