using Zephra.Net;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Fills a list with the players whose names begin with the search text.</summary>
public sealed class SearchItemListData(ItemListUI itemListUI) : FriendsItemListData(itemListUI, RelationshipState.Undefined)
{
    private string shownSearch = "";
    private int searches;

    /// <summary>The text of the last search; the screen clears it when the player changes the text in the field.</summary>
    public string SearchString { get; set; } = "";

    public int TotalResultCount { get; private set; }

    public bool HasFoundNobody => SearchString.Length > 0 && SearchString == shownSearch && TotalResultCount == 0;

    /// <summary>Searches and shows the results. If searches overlap, only the latest is shown; after a failure the list stays as it was.</summary>
    public async Task SetSearch(string searchString, CancellationToken ct)
    {
        SearchString = searchString;
        var search = ++searches;
        var (total, profiles) = await SearchFriends(searchString, 0, ct);
        if (search != searches)
            return;

        shownSearch = searchString;
        Count(pages: 1, total);
        SetProfileModels(profiles);
    }

    protected override async Task<IReadOnlyList<Profile>> GetNextPageProfiles()
    {
        var (text, page) = (shownSearch, CurrentPage);
        var (total, profiles) = await SearchFriends(text, page, CancellationToken.None);
        if (text != shownSearch || page != CurrentPage)
            return [];

        Count(page + 1, total);
        return profiles;
    }

    private void Count(int pages, int total)
    {
        CurrentPage = pages;
        TotalResultCount = total;
        ResultsRemaining = Math.Max(0, total - pages * Config.PageSize);
    }

    private async Task<(int Total, IReadOnlyList<Profile> Profiles)> SearchFriends(string text, int page, CancellationToken ct)
    {
        var (total, profileIds) = await Services.ProfileService.SearchForProfiles(text, Config.PageSize, page).Send(ct);
        var profiles = await ProfileManager.Instance.UpdateProfilesData([.. profileIds.OfType<string>()], ct);
        return (total, [.. profiles.OrderBy(profile => Array.IndexOf(profileIds, profile.Id))]);
    }
}
