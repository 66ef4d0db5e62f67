/*
 * Provides the frame that HowToEarnPopup.Open loads together with the popup, and brings to the
 * front when the popup is already open.
 */
using Vyx2.Hud;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>The window that contains the <see cref="HowToEarnPopup"/>.</summary>
public sealed class HowToEarnLayout : UILoadable, IContainerLayout
{
    public const string ID = "news_layout_login";

    public string GetContainerGUID() => "44b9c3c0-e077-458a-bc69-54bd2357c313";

    protected override void OnAwake()
    {
        base.OnAwake();
        ResourceId = ID;
    }
}
