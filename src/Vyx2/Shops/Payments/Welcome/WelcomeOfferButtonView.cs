using Engine.Text;
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Leads a new player back to his welcome offer.</summary>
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
        TitleLocalizer.Key = WelcomeOfferUtils.GetTitleLocalizationIdFromPackageType(package.Type);
        TimeLeftSceneObjects.ForEach(part => part.SetActive(package.CanShowPaymentTimer));
        if (package.CanShowPaymentTimer)
            WelcomeOfferUtils.CountDown(TimeLeftTextfield, package.Expiration);
    }
}
