/*
 * Sells the welcome package. WithContext must run before the rest, since it stores the package and
 * starts the watch that Dispose ends. Dismissing the popup and starting a purchase both publish
 * the request for the corner button and then close the popup.
 */
using Vyx2.Account;
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class WelcomeOfferPopupViewModel(IPaymentsController payments, IEventBus eventBus) : PackageBuyerViewModel(payments)
{
    private IWelcomePackage welcomePackage = null!;
    private WelcomeOfferWatch? watch;

    public WelcomeOfferPopupViewModel WithContext(IWelcomePackage package)
    {
        (welcomePackage, watch) = (package, new WelcomeOfferWatch(this, package));
        return this;
    }

    public IWelcomePackage GetWelcomePackage() => welcomePackage;

    /// <summary>Buys the package. The purchase continues even if the popup is closed.</summary>
    public void BuyPackage() => BuyAndClose().Detach("A purchase did not begin");

    public void OnOverlayClicked()
    {
        ShowWelcomeOfferButton();
        Close();
    }

    public void ShowWelcomeOfferButton() => eventBus.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.TRY_SHOW_WELCOME_OFFER_BUTTON));

    public override void Dispose()
    {
        watch?.Dispose();
        base.Dispose();
    }

    private async Task BuyAndClose()
    {
        // Any outcome other than Started leaves the popup open, so the player can try again.
        if (await Buy(() => Payments.Purchase(welcomePackage, CancellationToken.None)) != Outcome.Started)
            return;

        ShowWelcomeOfferButton();
        Close();
    }
}
