using Engine.Text;
using Engine.UI;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Tells the player what he lacks.</summary>
public sealed class VIPGatingPopupUpsellView : ViewModelView<VIPGatingPopupUpsellViewModel>
{
    [Authored]
    private TextGraphic Description { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    protected override void OnCreated()
    {
        base.OnCreated();
        CloseButton.Clicked.Add(Close);
    }

    protected override void OnViewModelSet() => Description.Text = Managers.LocalizationManager.Translate(ViewModel?.DescriptionKey ?? "");
}
