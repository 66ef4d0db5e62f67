namespace Vyx2.Shops;

/// <summary>The gender whose clothes the wardrobe of a campaign shows.</summary>
public enum WardrobeType
{
    /// <summary>The player's own gender.</summary>
    CampaignPreview = 1,
    CampaignPreviewBoy = 2,
    CampaignPreviewGirl = 3,
}
