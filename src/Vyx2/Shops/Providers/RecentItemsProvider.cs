using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The things of one kind that the player has used last.</summary>
public sealed class RecentItemsProvider(RecentItemsProviderSettings settings, ShopModel shopModel)
    : GatheringDataProvider(new PagedProviderSettings { PageSizeOverride = RecentItemsManager.MaxAmountOfItems }, shopModel)
{
    protected override async Task<IEnumerable<VYXItemRelation>> Gather(CancellationToken ct) => await RecentItemsManager.GetRecentItems(settings.TagId, ct) ?? [];
}
