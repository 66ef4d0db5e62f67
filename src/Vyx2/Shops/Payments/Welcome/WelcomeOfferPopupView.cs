/*
 * Shows the contents, price and remaining time of the welcome package, read once when the view
 * model is set. The close button and a click on the overlay both lead to OnOverlayClicked, which
 * asks for the corner button again.
 */
using Engine.Text;
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class WelcomeOfferPopupView : ViewModelView<WelcomeOfferPopupViewModel>
{
    [Authored]
    private TemplateLocalize TitleLocalizer { get; set; } = null!;

    [Authored]
    private TextGraphic SubtitleTextfield { get; set; } = null!;

    [Authored]
    private TextGraphic GlintCoinsTextfield { get; set; } = null!;

    [Authored]
    private TextGraphic DiamondsTextfield { get; set; } = null!;

    [Authored]
    private TextGraphic PriceTextfield { get; set; } = null!;

    [Authored]
    private SceneObject TimeLeftContainer { get; set; } = null!;

    [Authored]
    private TextGraphic TimeLeftTextfield { get; set; } = null!;

    [Authored]
    private Button PurchaseButton { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    /// <summary>
    /// Registered once for the life of the view. The view model is looked up at each click, so a
    /// click before it is set does nothing.
    /// </summary>
    protected override void OnCreated() => this.Get<OverlaySettings>()!.OverlayClicked += () => ViewModel?.OnOverlayClicked();

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        var package = model.GetWelcomePackage();
        TitleLocalizer.Key = WelcomeOfferUtils.GetTitleLocalizationIdFromPackageType(package.Type);
        // A package of 7 days, for example, gets the one-week title.
        SubtitleTextfield.Text = VipLocales.GetPackageTitle(package.Days);
        GlintCoinsTextfield.Text = FormattingUtility.GetFormattedNumber(package.Contents.SoftCurrency);
        DiamondsTextfield.Text = FormattingUtility.GetFormattedNumber(package.Contents.HardCurrency);
        // A package without a known price shows an empty label.
        PriceTextfield.Text = package.Cost ?? "";
        TimeLeftContainer.SetActive(package.CanShowPaymentTimer);
        if (package.CanShowPaymentTimer)
            WelcomeOfferUtils.CountDown(TimeLeftTextfield, package.Expiration);

        Bind(PurchaseButton).To(model.BuyPackage, () => !model.ProcessingPurchase);
        Bind(CloseButton).To(model.OnOverlayClicked);
        // Whether the purchase button can be used depends on ProcessingPurchase, so the commands
        // are refreshed whenever that changes.
        Bind(nameof(model.ProcessingPurchase)).To(RefreshCommands);
    }
}
