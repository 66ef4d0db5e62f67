/*
 * Opens the gift purchase screen for an event, if the feature flag is on, and gives the view its
 * model.
 */
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class OpenGiftVipPurchaseScreenEventHandler(IViewManager viewManager, IConfigProvider config) : IEventHandler<OpenGiftVipPurchaseScreenEvent>
{
    public const string FlagKey = "gift_certificate_flag_v2";

    public void Execute(OpenGiftVipPurchaseScreenEvent e)
    {
        // A missing flag counts as off, and the event is then ignored.
        if (config.Get(FlagKey, false))
            Open(e.GiftVipPurchaseAddress).Detach("Failed to open gift vip purchase");
    }

    private async Task Open(string address)
    {
        // A view that already has a model keeps it, and a null result is ignored.
        if (await viewManager.OpenExclusiveTemplateAsync<GiftVipPurchaseScreenView>(address, "Front", CancellationToken.None) is { ViewModel: null } view)
            view.ViewModel = ViewModelFactory.Create<GiftVipPurchaseScreenViewModel>();
    }
}
