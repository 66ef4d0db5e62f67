using LocalBackend.Quests;

namespace LocalBackend.Shops;

/// <summary>Decides whether things of a season or festival are on sale at present.</summary>
internal sealed class OpeningDays(Backend backend)
{
    /// <summary>Time for which things are still sold after the last day, for players who are just buying at midnight.</summary>
    private static readonly TimeSpan Patience = TimeSpan.FromHours(1);

    private readonly TownSwitches town = new(backend);

    /// <param name="festival">The festival; null for things that are sold all year.</param>
    public bool Are(string? festival) => festival is null || town.At(backend.Clock.Now)[festival] || town.At(backend.Clock.Now - Patience)[festival];

    public bool Are(IChange change, string buyer, Shop shop) => backend.Seasons.All.FirstOrDefault(season => season.ShopId == shop.LookUpId) is { } season
        ? backend.SeasonCurrency.IsTimeOf(change, buyer, season)
        : Are(shop.Festival);
}
