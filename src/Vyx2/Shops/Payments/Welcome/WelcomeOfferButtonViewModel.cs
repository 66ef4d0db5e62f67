/*
 * Backs the corner button of the welcome offer. WithContext must come first, since it stores the
 * package and starts the watch that Dispose ends. A click opens the popup and closes the button.
 */
using Zephra.Account;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class WelcomeOfferButtonViewModel(IViewManager viewManager) : ViewModel
{
    private IWelcomePackage welcomePackage = null!;
    private WelcomeOfferWatch? watch;

    public WelcomeOfferButtonViewModel WithContext(IWelcomePackage package)
    {
        (welcomePackage, watch) = (package, new WelcomeOfferWatch(this, package));
        return this;
    }

    public IWelcomePackage GetWelcomePackage() => welcomePackage;

    public void OfferButtonClicked()
    {
        ShowWelcomeOfferPopup();
        Close();
    }

    public void ShowWelcomeOfferPopup() => OpenPopup().Detach("The welcome offer did not open");

    public override void Dispose()
    {
        watch?.Dispose();
        base.Dispose();
    }

    private async Task OpenPopup()
    {
        viewManager.CloseAll<WelcomeOfferPopupView>(force: false);
        // Uses the token of the session and not that of this view model, because
        // OfferButtonClicked closes the button while the popup may still be loading. Without a
        // view, nothing opens.
        if (await viewManager.OpenTemplateAsync<WelcomeOfferPopupView>("ui_welcome_offer_popup", "Back", DataModels.Get<UserSession>().CancellationToken) is { } view)
            view.ViewModel = ViewModelFactory.Create<WelcomeOfferPopupViewModel>().WithContext(welcomePackage);
    }
}
