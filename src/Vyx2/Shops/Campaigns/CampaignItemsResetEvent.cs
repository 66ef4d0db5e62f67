namespace Vyx2.Shops;

/// <summary>Published when the campaign wardrobe has reloaded these items, which then have their original look again.</summary>
public sealed class CampaignItemsResetEvent(IReadOnlyList<VYXItemRelation> campaignItems) : EventBase
{
    public IReadOnlyList<VYXItemRelation> CampaignItems { get; } = campaignItems;
}
