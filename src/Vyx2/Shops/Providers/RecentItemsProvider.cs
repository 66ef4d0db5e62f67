using Vyx2.Quests;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The things of one kind that the player has used last; none while the tour lets him pick a mood among all.</summary>
public sealed class RecentItemsProvider(RecentItemsProviderSettings settings, ShopModel shopModel)
    : GatheringDataProvider(new PagedProviderSettings { PageSizeOverride = RecentItemsManager.MaxAmountOfItems }, shopModel)
{
    protected override async Task<IEnumerable<VYXItemRelation>> Gather(CancellationToken ct) =>
        TourGuide.AsksFor(IntroQuestId.intro_quest_2022_explore_2b_MoodSelect) ? [] : await RecentItemsManager.GetRecentItems(settings.TagId, ct) ?? [];
}
