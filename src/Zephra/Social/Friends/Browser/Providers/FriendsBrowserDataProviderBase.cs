/*
 * Pages through a list for the browser. RequestPage asks the subclass for the page at nextPageId,
 * updates the levels of the players on it and only then moves on. Reset goes back to page 0.
 */
using Zephra.Rewards;
using Zephra.UI;

namespace Zephra.Social;

/// <summary>Loads a list of players page by page.</summary>
public abstract class FriendsBrowserDataProviderBase : IBrowserDataProvider
{
    protected const int PageSize = 50;

    /// <summary>
    /// Makes overlapping calls of RequestPage take turns, so that the second one starts from the
    /// position that the first has left.
    /// </summary>
    private readonly SimpleLock pageLock = new();
    private int nextPageId;
    /// <summary>
    /// Set by a next page of 0 or by a page that is not full, such as 49 entries of 50. From then
    /// on RequestPage gives null until Reset.
    /// </summary>
    private bool hasReachedEnd;

    public string? ContentType { get; set; }

    public object? ProviderData { get; set; }

    protected static RelationshipManager Relationships => Managers.RelationshipManager;

    /// <summary>Gives the next page. If a page fails, is cancelled or is empty, the next call requests the same page again.</summary>
    public async Task<IReadOnlyList<object>?> RequestPage(CancellationToken ct)
    {
        using var held = await pageLock.Hold(ct);
        if (hasReachedEnd)
            return null;

        var (nextPage, entries) = await GetRequest(nextPageId, ct);
        if (entries is not { Count: > 0 })
            return entries;

        // Runs before the position moves, so a failure here leaves the page to be requested again.
        // Distinct is needed because a friend with several label requests appears several times.
        await UpdateProfilesLevel([.. entries.Select(entry => ProfileOf(entry).Id!).Distinct()], ct);
        (nextPageId, hasReachedEnd) = (nextPage, nextPage == 0 || entries.Count < PageSize);
        return entries;
    }

    public void Reset() => (nextPageId, hasReachedEnd) = (0, false);

    /// <summary>
    /// An entry that is neither of the two types fails in the cast.
    /// </summary>
    internal static Profile ProfileOf(object entry) => entry is FriendsBrowserRelationObject request ? request.Profile : (Profile)entry;

    protected abstract Task<FriendsBrowserData> GetRequest(int pageId, CancellationToken ct);

    private static Task UpdateProfilesLevel(string[] profileIds, CancellationToken ct) => Controllers.Get<ExperienceController>().UpdateProfilesExperience(profileIds, ct);
}
