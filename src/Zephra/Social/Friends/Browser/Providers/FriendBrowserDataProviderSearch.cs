/*
 * Sends the text in ProviderData to the profile search and then loads the profiles for the ids
 * that it returns.
 */
namespace Zephra.Social;

/// <summary>Lists the players whose names begin with the search text.</summary>
public sealed class FriendBrowserDataProviderSearch : FriendsBrowserDataProviderBase
{
    protected override async Task<FriendsBrowserData> GetRequest(int pageId, CancellationToken ct)
    {
        // Without a text no request is sent, and the empty page leaves the paging where it was.
        if (ProviderData is not string { Length: > 0 } text)
            return new(pageId, []);

        var (_, profileIds) = await new GetProfileSearchRequest(text, PageSize, pageId).Send(ct);
        var profiles = await ProfileManager.Instance.UpdateProfilesData([.. profileIds.OfType<string>()], ct);
        // Restores the order of the search result, whatever order the profiles were loaded in.
        return new(pageId + 1, [.. profiles.OrderBy(profile => Array.IndexOf(profileIds, profile.Id))]);
    }
}
