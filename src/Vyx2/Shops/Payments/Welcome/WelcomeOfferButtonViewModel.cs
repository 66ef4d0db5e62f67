using Zephra.Account;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class WelcomeOfferButtonViewModel(IViewManager viewManager) : ViewModel
{
    private IWelcomePackage welcomePackage = null!;
    private MembershipWatch? membership;

    public WelcomeOfferButtonViewModel WithContext(IWelcomePackage package)
    {
        (welcomePackage, membership) = (package, new MembershipWatch(this));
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
        membership?.Dispose();
        base.Dispose();
    }

    private async Task OpenPopup()
    {
        viewManager.CloseAll<WelcomeOfferPopupView>(force: false);
        if (await viewManager.OpenTemplateAsync<WelcomeOfferPopupView>("ui_welcome_offer_popup", "Back", DataModels.Get<UserSession>().CancellationToken) is { } view)
            view.ViewModel = ViewModelFactory.Create<WelcomeOfferPopupViewModel>().WithContext(welcomePackage);
    }
}
