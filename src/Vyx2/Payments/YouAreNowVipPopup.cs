using Zephra.UI;

namespace Vyx2.Payments;

/// <summary>Thanks the player for what he has bought.</summary>
public sealed class YouAreNowVipPopup : UILoadable
{
    public YouAreNowVipPopup() => ResourceId = "you_are_vip_popup";
}
