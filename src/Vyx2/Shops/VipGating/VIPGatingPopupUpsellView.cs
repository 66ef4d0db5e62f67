/*
 * Shows the package that the view model chooses, on either the VIP card or the top-up card.
 * OnViewModelSet binds texts, cards and buttons to the model, which may choose its package only
 * after the view is open. A click on either card runs the model's purchase command.
 */
using Engine.UI;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class VIPGatingPopupUpsellView : ViewModelView<VIPGatingPopupUpsellViewModel>
{
    [Authored]
    private TemplateLocalize Title { get; set; } = null!;

    [Authored]
    private TemplateLocalize Description { get; set; } = null!;

    [Authored]
    private VipPackageCard VipPackageView { get; set; } = null!;

    [Authored]
    private TopUpPackageCard TopUpPackageView { get; set; } = null!;

    [Authored]
    private List<TemplateLocalize> CardTitles { get; set; } = [];

    [Authored]
    private Button SeeMoreButton { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    protected override void OnCreated()
    {
        VipPackageView.OnBuyButtonPressed += Buy;
        TopUpPackageView.OnBuyButtonPressed += Buy;
    }

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        // Read once without a binding, because WithContext settles it before the view receives the
        // model.
        if (!model.ForBecomeVip)
            Title.Key = "VYX2_UPSELL_CURRENCY_TITLE";
        Bind(nameof(model.Package)).To(() =>
        {
            // The cast gives null for the other kind of package, and Show hides that card; without
            // a package both are hidden.
            Show(VipPackageView, model.Package as IVipPackage);
            Show(TopUpPackageView, model.Package as ITopUpPackage);
        });
        Bind(nameof(model.DescLocalizationKey)).To(() => Description.SetKeyAndFormat(model.DescLocalizationKey, model.Wanted));
        Bind(nameof(model.TitleLocalizationKey)).To(UpdateTitle);
        Bind(nameof(model.TitleComplementLocalizationKey)).To(UpdateTitle);
        Bind(nameof(model.ProcessingPurchase)).To(() =>
        {
            VipPackageView.BlockInteraction(model.ProcessingPurchase);
            TopUpPackageView.BlockInteraction(model.ProcessingPurchase);
        });
        Bind(SeeMoreButton).To(model.ViewMoreOptionsCommand);
        Bind(CloseButton).To(model.Close);
    }

    private static void Show<T>(PurchasePackage<T> card, T? package)
        where T : class, IPackage
    {
        card.SceneObject.SetActive(package is not null);
        if (package is null)
            return;

        card.SetModel(package, PaymentsGenderAdapter.Create().GetActiveGender());
        card.Get<ShowBackgroundByPackageId>()?.SetPackageBackground(package.Id);
    }

    /// <summary>
    /// The argument is not needed: the command buys the model's Package, which is the one on the
    /// visible card.
    /// </summary>
    private void Buy(IPackage package) => ViewModel?.PurchaseUpsellPackageCommand.Execute();

    private void UpdateTitle()
    {
        // The model sets the title's key before the name's key, so the first change ends here and
        // the second fills in both.
        if (ViewModel is not { TitleComplementLocalizationKey.Length: > 0 } model)
            return;

        CardTitles.ForEach(label => label.Key = model.TitleComplementLocalizationKey);
        // Empty when the player tried no purchase with a price; then only the card titles change.
        if (model.TitleLocalizationKey.Length > 0)
            Title.SetKeyAndFormat(model.TitleLocalizationKey, Managers.LocalizationManager.Translate(model.TitleComplementLocalizationKey));
    }
}
