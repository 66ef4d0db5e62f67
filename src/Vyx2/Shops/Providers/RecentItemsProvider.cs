using Vyx2.Quests;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Provides the items of one kind that the player used last. Empty while the intro quest asks him to choose any mood.</summary>
public sealed class RecentItemsProvider(RecentItemsProviderSettings settings, ShopModel shopModel)
    : GatheringDataProvider(new PagedProviderSettings { PageSizeOverride = RecentItemsManager.MaxAmountOfItems }, shopModel)
{
    protected override async Task<IEnumerable<VYXItemRelation>> Gather(CancellationToken ct) =>
        TourGuide.AsksFor(IntroQuestId.intro_quest_2022_explore_2b_MoodSelect) ? [] : await RecentItemsManager.GetRecentItems(settings.TagId, ct) ?? [];
}
