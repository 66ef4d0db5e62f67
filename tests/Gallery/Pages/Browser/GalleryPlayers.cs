/*
 * Makes up 200 players and hands them out page by page, with the page counter as its only state.
 * Each RequestPage moves the counter on and Reset starts again from the first page.
 */
using Zephra.Social;
using Zephra.UI;

namespace Gallery.Pages;

/// <summary>Players without a backend, fifty a page and four pages.</summary>
public sealed class GalleryPlayers : IBrowserDataProvider
{
    private const int PageSize = 50;
    private const int Pages = 4;

    private static readonly string[] Names = ["Ada", "Bo", "Chidi", "Dilan", "Emre", "Freja Sommerfugl", "Gus", "Hana"];

    private int page;

    public string? ContentType { get; set; }

    public object? ProviderData { get; set; }

    public Task<IReadOnlyList<object>?> RequestPage(CancellationToken ct)
    {
        // Null, not an empty list, marks the end, and the counter stays put, so further requests
        // give null too.
        if (page == Pages)
            return Task.FromResult<IReadOnlyList<object>?>(null);

        // The second call has page 1 and gives the numbers 50 to 99.
        var first = page++ * PageSize;
        return Task.FromResult<IReadOnlyList<object>?>([.. Enumerable.Range(first, PageSize).Select(Player)]);
    }

    public void Reset() => page = 0;

    private static Profile Player(int number)
    {
        // Name and level follow from the number alone: 137 becomes "Bo 137" with level 17, the
        // same after each Reset.
        var profile = ProfileManager.Instance.GetOrCreateProfile("player" + number)!;
        profile.SetName($"{Names[number % Names.Length]} {number}");
        profile.Level = number % 60;
        return profile;
    }
}
