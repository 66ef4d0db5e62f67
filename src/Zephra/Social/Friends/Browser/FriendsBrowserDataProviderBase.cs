/*
 * Walks through a paged source. RequestPage hands the stored page number to the subclass's
 * GetRequest and keeps the number that comes back; once the end is reached it gives null, until
 * Reset starts again at page 0.
 */
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Fetches players page by page.</summary>
public abstract class FriendsBrowserDataProviderBase : IBrowserDataProvider
{
    protected const int PageSize = 50;

    private readonly SimpleLock pageLock = new();
    private int nextPageId;
    private bool hasReachedEnd;

    public string? ContentType { get; set; }

    public object? ProviderData { get; set; }

    public async Task<IReadOnlyList<object>?> RequestPage(CancellationToken ct)
    {
        if (hasReachedEnd)
            return null;

        // Overlapping calls take turns, so the second one reads the page number that the first has
        // stored.
        await pageLock.WaitAsync(ct);
        try
        {
            var (profiles, nextPage) = await GetRequest(nextPageId, ct);
            nextPageId = nextPage;
            // A page with players is the last one if no number follows or if it is short, such as
            // 30 players of 50.
            hasReachedEnd = profiles.Count > 0 && (nextPage == 0 || profiles.Count < PageSize);
            return profiles;
        }
        finally
        {
            pageLock.Release();
        }
    }

    public void Reset() => (nextPageId, hasReachedEnd) = (0, false);

    /// <summary>Gives the players of a page, and the number of the next one.</summary>
    protected abstract Task<(IReadOnlyList<Profile> Profiles, int NextPage)> GetRequest(int pageId, CancellationToken ct);
}
