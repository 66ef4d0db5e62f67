using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Thanks the player for what he has bought.</summary>
public sealed class YouAreNowVipPopup : UILoadable
{
    public YouAreNowVipPopup() => ResourceId = "you_are_vip_popup";
}
