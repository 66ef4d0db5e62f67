/*
 * Carries the wardrobe type that CampaignWardrobeFeature hands to its view model.
 */
namespace Vyx2.Shops;

public sealed record CampaignWardrobeFeaturePayload(WardrobeType CampaignPreviewType);
