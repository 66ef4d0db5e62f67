using LocalBackend.Quests;

namespace LocalBackend.Shops;

/// <summary>Lets what belongs to a season or a festival be sold only while it lasts.</summary>
internal sealed class OpeningDays(Backend backend)
{
    /// <summary>Whoever stands in front of something at midnight can still buy it.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromHours(1);

    private readonly TownSwitches town = new(backend);

    /// <param name="festival">None for what is sold all year.</param>
    public bool Are(string? festival) => festival is null || town.At(backend.Clock.Now)[festival] || town.At(backend.Clock.Now - Patience)[festival];

    public bool Are(IChange change, string buyer, Shop shop) => backend.Seasons.All.FirstOrDefault(season => season.ShopId == shop.LookUpId) is { } season
        ? backend.SeasonCurrency.IsTimeOf(change, buyer, season)
        : Are(shop.Festival);
}
