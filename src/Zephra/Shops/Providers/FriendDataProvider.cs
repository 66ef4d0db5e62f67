/*
 * Pages through the approved friends of the player, optionally with himself in front. The
 * inherited enumerator calls RequestPage until it gives null.
 */
using Zephra.Account;
using Zephra.Social;

namespace Zephra.Shops;

/// <summary>Provides the player's friends, for shops in which he chooses a person.</summary>
public sealed class FriendDataProvider(FriendProviderSettings settings, ShopModel shopModel) : PagedDataProvider(settings, shopModel)
{
    public bool IncludeSelf { get; } = settings.IncludeSelf;

    /// <summary>
    /// With the player included, no friend count is needed.
    /// </summary>
    public override Task<bool> HasData(CancellationToken ct) =>
        Task.FromResult(IncludeSelf || Managers.RelationshipManager.GetProfileCount(RelationshipState.Approved) > 0);

    /// <summary>Starts at page 0, unlike the other providers.</summary>
    public override Enumerator GetEnumerator() => new(RequestPage);

    protected override async Task<IReadOnlyList<object>?> RequestPage(int page, CancellationToken ct)
    {
        var friends = await Managers.RelationshipManager.GetKnownProfilesWithState(RelationshipState.Approved, PageSize, page, ct);
        // The player is added on top of a full page: with a page size of 20, page 0 can hold 21
        // entries. Without friends it still holds him, and page 1 then gives null.
        return page == 0 && IncludeSelf && DataModels.Get<UserSession>().Profile is { } self ? [self, .. friends] : NullIfEmpty(friends);
    }
}
