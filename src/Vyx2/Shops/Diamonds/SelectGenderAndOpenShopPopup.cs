/*
 * Turns a choice between girl and boy into the opening of a shop. The opener sets Shop, each
 * gender button calls Choose, and Choose opens the feature that belongs to Shop. The close button
 * and a click on the overlay leave without opening anything.
 */
using Engine.UI;
using Vyx2.Avatars;
using Vyx2.Core;
using Vyx2.Social;
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Asks whether the player wants to see things for girls or for boys.</summary>
public sealed class SelectGenderAndOpenShopPopup : View
{
    /// <summary>
    /// The values start at 1, so a Shop that was not set is 0, matches neither shop and is reported
    /// as an error.
    /// </summary>
    public enum ShopType
    {
        DiamondShop = 1,

        /// <summary>The campaign's wardrobe. It always opens with the player's own gender, whatever he chooses here.</summary>
        CampaignWardrobe = 2,
    }

    public ShopType Shop { get; set; }

    [Authored]
    private Button GirlButton { get; set; } = null!;

    [Authored]
    private Button BoyButton { get; set; } = null!;

    [Authored]
    private Button CloseButton { get; set; } = null!;

    protected override void OnCreated()
    {
        GirlButton.Clicked.Add(() => Choose(AvatarContentConstants.GenderGirl));
        BoyButton.Clicked.Add(() => Choose(AvatarContentConstants.GenderBoy));
        CloseButton.Clicked.Add(Close);
        this.Get<OverlaySettings>()?.OverlayClicked += Close;
    }

    private void Choose(string gender)
    {
        if (Shop == ShopType.CampaignWardrobe)
            FeatureManager.Instance.OpenFeature(FeatureType.CampaignWardrobe, new CampaignWardrobeFeaturePayload(WardrobeType.CampaignPreview));
        else if (Shop == ShopType.DiamondShop)
            FeatureManager.Instance.OpenFeature(FeatureType.DiamondShop, new DiamondClothesShopFeaturePayload(gender, "Shop", "Clothes"));
        else
            Report.Error($"[SelectGenderAndOpenShopPopup]: {Shop} is not handled");

        // Runs after every choice, even an unhandled one, so neither the profile popup nor this
        // one stays open.
        ProfilePopupManager.CloseCurrentProfilePopup();
        Close();
    }
}
