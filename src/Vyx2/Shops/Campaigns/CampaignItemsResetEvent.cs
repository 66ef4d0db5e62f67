namespace Vyx2.Shops;

/// <summary>The campaign wardrobe has fetched these things anew, and shows them as they were drawn.</summary>
public sealed class CampaignItemsResetEvent(IReadOnlyList<VYXItemRelation> campaignItems) : EventBase
{
    public IReadOnlyList<VYXItemRelation> CampaignItems { get; } = campaignItems;
}
