/*
 * Works like ValentineShopSignPopup, with another resource and button id; if the id matches no
 * button, nothing is wired to Close.
 */
using Zephra.UI;

namespace Vyx2.Hud;

public sealed class ValentineWelcomeSignPopup : UILoadable
{
    private const string OkButton = "bb7d9e7c-5af5-4343-aec3-da42be2d87d0";

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = "inworldshop_sign_popup";
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        GetComponentById<ButtonUI>(OkButton)?.Clicked += Close;
    }
}
