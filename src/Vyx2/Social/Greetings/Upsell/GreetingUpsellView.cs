/*
 * Shows how often members can send a greeting, with a button that leads to the membership offer.
 * The text is bound to IntervalVIP, so it is written again when the number has loaded.
 */
using Engine.UI;
using Vyx2.Shops;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Social;

public sealed class GreetingUpsellView : ViewModelView<GreetingUpsellViewModel>
{
    [Authored]
    private TemplateLocalize DescriptionText { get; set; } = null!;

    [Authored]
    private Button BecomeVIPButton { get; set; } = null!;

    [Authored]
    private SceneObject SaleIcon { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        Bind(nameof(ViewModel.IntervalVIP)).To(ShowDescription);
        Bind(BecomeVIPButton).To(ViewModel!.OpenBecomeVIPCommand);
        // Read once when the view model is set; a sale that starts or ends later does not change
        // the icon.
        SaleIcon.SetActive(VYX2VIPHandler.OfferIsOnSale());
    }

    private void ShowDescription()
    {
        var (key, arguments) = GreetingUpsellViewModel.Describe(ViewModel!.GreetingType, ViewModel.IntervalVIP);
        DescriptionText.SetKeyAndFormat(key, arguments);
    }
}
