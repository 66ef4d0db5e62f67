using Zephra.UI;

namespace Vyx2.Hud;

public sealed class ValentineShopSignPopup : UILoadable
{
    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "inworldshop_sign_popup_2";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<ButtonUI>("54d19d1e-bd8a-4c82-98eb-fb55864d271d")?.Clicked += Close;
    }
}
