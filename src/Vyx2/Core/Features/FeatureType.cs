/*
 * Keys by which FeatureManager finds the class to create.
 */
namespace Vyx2.Core;

public enum FeatureType
{
    UGCPreview = 0,
    Wardrobe = 1,
    SafetyPopup = 2,
    PurchaseScreen = 3,
    Competitions = 4,
    DiamondShop = 5,
    CampaignWardrobe = 6,
    RewardCenter = 7,
}
