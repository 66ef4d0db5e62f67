/*
 * Fills the popup once, when its view model is set, and binds the two buttons. The values are not
 * watched for changes, so WithContext must have run on the view model before it is assigned.
 */
using Engine.UI;
using Zephra.Assets;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Tells the player what he lacks, and leads him to the codes that can give it.</summary>
public sealed class VIPGatingPopupUpsellView : ViewModelView<VIPGatingPopupUpsellViewModel>
{
    [Authored]
    private TemplateLocalize Header { get; set; } = null!;

    [Authored]
    private TemplateLocalize Description { get; set; } = null!;

    [Authored]
    private SceneObject Benefits { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    [Authored]
    private Button RedeemButton { get; set; } = null!;

    protected override void OnViewModelSet()
    {
        var model = ViewModel!;
        Header.Key = model.IsVipOffered ? "VYX2_UPSELL_TITLE" : "VYX2_UPSELL_CURRENCY_TITLE";
        Description.Key = model.DescriptionKey;
        Benefits.SetActive(model.IsVipOffered);
        Bind(CloseButton).To(Close);
        Bind(RedeemButton).To(() =>
        {
            // The popup closes before the event for the redeem screen is published, so it does not
            // stay open over that screen.
            Close();
            EventBus.Instance.Publish(new ScreenEvent(ScreenEventType.SHOW_REDEEM_CODE));
        });
    }
}
