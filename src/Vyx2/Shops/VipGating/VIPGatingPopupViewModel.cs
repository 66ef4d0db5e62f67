/*
 * Keeps the title for the view and the origin for the purchase screen. WithContext has to be
 * called before the button is used, or the screen is opened with an empty origin.
 */
using Vyx2.Core;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Explains that a feature is for members only, and opens the packages.</summary>
public sealed class VIPGatingPopupViewModel : ViewModel
{
    private string origin = "";

    public string TitleLocalizationKey { get; private set => SetField(ref field, value); } = "";

    public VIPGatingPopupViewModel WithContext(string sender, string headlineKey = "")
    {
        (origin, TitleLocalizationKey) = (sender, headlineKey);
        // Returned so that the model can be created and configured in one expression.
        return this;
    }

    public void BecomeVIPButtonClicked()
    {
        FeatureManager.Instance.OpenFeature(FeatureType.PurchaseScreen, new PurchaseScreenPayload(VipShopType.VIP_PACKAGES, origin));
        Close();
    }

    public void OnOverlayClicked() => Close();
}
