namespace Vyx2.Shops;

/// <summary>Whose clothes the wardrobe of a campaign shows.</summary>
public enum WardrobeType
{
    /// <summary>Those of the player's own gender.</summary>
    CampaignPreview = 1,
    CampaignPreviewBoy = 2,
    CampaignPreviewGirl = 3,
}
