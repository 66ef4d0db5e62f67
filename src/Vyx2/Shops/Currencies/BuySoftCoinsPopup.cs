using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Offers coins to a player who has too few.</summary>
public sealed class BuySoftCoinsPopup : UILoadable
{
    public BuySoftCoinsPopup() => ResourceId = "not_enough_glintcoins_popup";
}
