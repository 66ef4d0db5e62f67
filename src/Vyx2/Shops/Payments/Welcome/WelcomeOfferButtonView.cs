using Engine.Text;
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The button in the corner of the screen that opens a new player's welcome offer again, with the time that is left for it.</summary>
public sealed class WelcomeOfferButtonView : ViewModelView<WelcomeOfferButtonViewModel>
{
    [Authored]
    private Button Button { get; set; } = null!;

    [Authored]
    private List<SceneObject> TimeLeftSceneObjects { get; set; } = [];

    [Authored]
    private TextGraphic TimeLeftTextfield { get; set; } = null!;

    [Authored]
    private TemplateLocalize TitleLocalizer { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var package = ViewModel!.GetWelcomePackage();
        Bind(Button).To(ViewModel.OfferButtonClicked);
        TimeLeftSceneObjects.ForEach(part => part.SetActive(package.CanShowPaymentTimer));
        if (!package.CanShowPaymentTimer)
            return;

        TitleLocalizer.Key = WelcomeOfferUtils.GetTitleLocalizationIdFromPackageType(package.Type);
        WelcomeOfferUtils.CountDown(TimeLeftTextfield, package.Expiration);
    }
}
