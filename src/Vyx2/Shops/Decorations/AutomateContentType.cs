/*
 * Numbers the kinds of decoration; other code subtracts the first poster or item to get its
 * position, so both runs must stay consecutive.
 */
namespace Vyx2.Shops;

/// <summary>The content that a decoration in a room shows.</summary>
public enum AutomateContentType
{
    ThemeStoreFront = 0,
    ThemeStoreLogo = 1,
    CampaignPetBillboard = 2,
    DiamondWindowGirl = 3,
    DiamondWindowBoy = 4,
    Billboard = 5,
    DiamondPoster1 = 6,
    DiamondPoster2 = 7,
    DiamondPoster3 = 8,
    DiamondPoster4 = 9,
    DiamondPoster5 = 10,
    DiamondItem1 = 11,
    DiamondItem2 = 12,
    DiamondItem3 = 13,
    DiamondItem4 = 14,
    DiamondItem5 = 15,
}
