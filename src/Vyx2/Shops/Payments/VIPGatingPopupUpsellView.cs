using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Offers a package that gives the player what he lacks.</summary>
public sealed class VIPGatingPopupUpsellView : ViewModelView<VIPGatingPopupUpsellViewModel>
{
    protected override void OnViewModelSet()
    {
    }
}
