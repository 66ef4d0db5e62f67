using Vyx2.UI;
using Zephra.Account;
using Zephra.Shops;
using Zephra.Social;

namespace Vyx2.Shops;

public sealed class WelcomeOfferPopupViewModel(IPaymentsController payments, IEventBus eventBus) : PackageBuyerViewModel(payments)
{
    private IWelcomePackage welcomePackage = null!;
    private Profile? profile;

    public WelcomeOfferPopupViewModel WithContext(IWelcomePackage package)
    {
        (welcomePackage, profile) = (package, DataModels.Get<UserSession>().Profile);
        profile?.OnMembershipUpdated += CloseForMembers;
        return this;
    }

    public IWelcomePackage GetWelcomePackage() => welcomePackage;

    /// <summary>Goes on when the popup is closed.</summary>
    public void BuyPackage() => BuyAndClose().Detach("A purchase did not begin");

    public void OnOverlayClicked()
    {
        ShowWelcomeOfferButton();
        Close();
    }

    public void ShowWelcomeOfferButton() => eventBus.Publish(new VYX2ScreenEvent(VYX2ScreenEventType.TRY_SHOW_WELCOME_OFFER_BUTTON));

    public override void Dispose()
    {
        profile?.OnMembershipUpdated -= CloseForMembers;
        base.Dispose();
    }

    /// <summary>Who has become a member elsewhere can no longer buy it.</summary>
    private void CloseForMembers()
    {
        if (profile!.IsMember)
            Close();
    }

    private async Task BuyAndClose()
    {
        if (await Buy(() => Payments.Purchase(welcomePackage, CancellationToken.None)) != Outcome.Started)
            return;

        ShowWelcomeOfferButton();
        Close();
    }
}
