/*
 * Shows a sign whose content is chosen by the ResourceId set in OnAwake; its button, if found,
 * closes the popup.
 */
using Zephra.UI;

namespace Vyx2.Hud;

public sealed class ValentineShopSignPopup : UILoadable
{
    private const string OkButton = "54d19d1e-bd8a-4c82-98eb-fb55864d271d";

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "inworldshop_sign_popup_2";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<ButtonUI>(OkButton)?.Clicked += Close;
    }
}
