/*
 * Builds the popup in two steps: OnAwake names its resource and the text asset it depends on, and
 * SetupComponents fills the parts. The description's key travels in the parameters, packed by
 * CreateParameters and read back under the same constant. The button opens the subscriptions and
 * closes the popup.
 */
using Vyx2.Core;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Explains the advantages of a membership, and opens the subscriptions.</summary>
public sealed class BecomeVipPopup : UILoadable
{
    public const string ParamDescriptionText = "param_text";

    /// <param name="text">The localization key of the description.</param>
    public static Dictionary<string, object?> CreateParameters(string text) => new() { [ParamDescriptionText] = text };

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "become_vip_popup";
        RegisterDependency<TextAsset>("vip_sale_sticker", checkForPatches: true);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Without parameters, or if the value is not a string, the description is left as the
        // layout has it.
        if (Parameters?.GetValueOrDefault(ParamDescriptionText) is string key)
            Part<TextUI>("become-vip-description").SetLocalizeKey(key);
        Part<ButtonUI>("become-vip-button").Clicked += OpenSubscriptions;
        Part("become-vip-sale").Visible = VYX2VIPHandler.OfferIsOnSale();
    }

    private void OpenSubscriptions()
    {
        FeatureManager.Instance.OpenFeature(FeatureType.PurchaseScreen, new PurchaseScreenPayload(VipShopType.SUBSCRIPTIONS, nameof(BecomeVipPopup)));
        Close();
    }
}
