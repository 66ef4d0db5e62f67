using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Offers diamonds to a player who has too few.</summary>
public sealed class BuyHardCoinsPopup : UILoadable
{
    public BuyHardCoinsPopup() => ResourceId = "not_enough_diamonds_popup";
}
