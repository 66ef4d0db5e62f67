/*
 * Shows the title from its model and the sale badge, whose state is read once when the model is
 * set.
 */
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class VIPGatingPopupView : ViewModelView<VIPGatingPopupViewModel>
{
    [Authored]
    private Button BecomeVipButton { get; set; } = null!;

    [Authored]
    private TemplateLocalize Title { get; set; } = null!;

    [Authored]
    private SceneObject SaleBadge { get; set; } = null!;

    /// <summary>
    /// The model is looked up at each click, since it may not be set yet here; without one the
    /// click does nothing.
    /// </summary>
    protected override void OnCreated() => this.Get<OverlaySettings>()!.OverlayClicked += () => ViewModel?.OnOverlayClicked();

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        SaleBadge.SetActive(VYX2VIPHandler.OfferIsOnSale());
        Bind(nameof(model.TitleLocalizationKey)).To(() => Title.Key = model.TitleLocalizationKey);
        Bind(BecomeVipButton).To(model.BecomeVIPButtonClicked);
    }
}
