using Vyx2.Analytics;
using Vyx2.Core;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Tells the player which currency he has too little of, and opens the shop where he can get more.</summary>
public abstract class NotEnoughCurrencyPopup(QuillfenFeatureName name, string acceptButtonId) : UILoadable
{
    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = name.ToString();
        RegisterDependency<TextAsset>("vip_sale_sticker", checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentByName<ContainerUI>("Sale")!.Visible = VYX2VIPHandler.OfferIsOnSale();
        Part<ButtonUI>(acceptButtonId).Clicked += Accept;
        GetComponentByName<ButtonUI>("Not now")!.Clicked += Close;
    }

    private void Accept()
    {
        FeatureManager.Instance.OpenFeature(FeatureType.PurchaseScreen, new PurchaseScreenPayload(VipShopType.TOP_UPS, name.ToString()));
        Close();
    }
}
