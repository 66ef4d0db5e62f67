/*
 * Asks the service for one page of matching ids, then turns these into profiles.
 */
namespace Zephra.Social;

/// <summary>Players whose names begin with a text.</summary>
public sealed class FriendBrowserDataProviderSearch : FriendsBrowserDataProviderBase
{
    protected override async Task<(IReadOnlyList<Profile> Profiles, int NextPage)> GetRequest(int pageId, CancellationToken ct)
    {
        // Without a text nothing is sent, and the page number stays as it is, so the next request
        // starts at the same page.
        if (ProviderData is not string { Length: > 0 } text)
            return ([], pageId);

        var (_, profileIds) = await new GetProfileSearchRequest(text, PageSize, pageId).Send(ct);
        return (await ProfileManager.Instance.GetProfilesFromCacheOrService(profileIds, ct), pageId + 1);
    }
}
