/*
 * Connects the gift screen's authored parts to its view model. OnCreated wires what the view needs
 * only once, while OnViewModelSet binds the packages, the purchase state and the country to the
 * package screen, and then has the country button loaded.
 */
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class GiftVipPurchaseScreenView : ViewModelView<GiftVipPurchaseScreenViewModel>
{
    [Authored]
    private VIPPackageScreen VipPackageScreen { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private Transform CountryButtonPlace { get; set; } = null!;

    [Authored]
    private TemplateLocalize CountryInfoText { get; set; } = null!;

    [Authored]
    private PetPreviewStage FirstPet { get; set; } = null!;

    [Authored]
    private PetPreviewStage SecondPet { get; set; } = null!;

    protected override void OnCreated()
    {
        // The view exists before its view model is assigned, so a click in between does nothing.
        VipPackageScreen.OnBuyPackage += package => ViewModel?.BuyVipPackage(package);
        VipPackageScreen.SetRenderToTextures(FirstPet.Create(this), SecondPet.Create(this));
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Bind(nameof(model.VipPackages)).To(() => VipPackageScreen.InitializePackages(model.VipPackages));
        // Package buttons are blocked for as long as a purchase runs.
        Bind(nameof(model.ProcessingPurchase)).To(() => VipPackageScreen.BlockInteraction(model.ProcessingPurchase));
        Bind(nameof(model.CountryLocale)).To(() =>
        {
            // The prices may have been shown before the new country's language had loaded, so show them again.
            CountryInfoText.FormatArgs = [Managers.LocalizationManager.Translate(model.CountryLocale)];
            // The packages can still be null here, because a new country sets its locale before
            // its packages are fetched.
            VipPackageScreen.InitializePackages(model.VipPackages);
        });
        Bind(CloseButton).To(model.CloseCommand);
        model.LoadCountryButtonCommand.Execute(CountryButtonPlace);
    }
}
