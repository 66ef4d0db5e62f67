using Zephra.Account;

namespace Zephra.Social;

public sealed partial class RelationshipManager
{
    /// <summary>The player's relationship to another one. If the other has blocked him, this is not shown: the result is "undefined".</summary>
    public RelationshipState GetRelationshipState(string? profileId) => profileId switch
    {
        null => RelationshipState.Undefined,
        _ when blockedBySelf.Contains(profileId) => RelationshipState.BlockedBySelf,
        _ when relationships.Contains(profileId) => RelationshipState.Approved,
        _ when inboundRequests.Contains(profileId) => RelationshipState.WaitingForOwnApproval,
        _ when outboundRequests.Contains(profileId) => RelationshipState.WaitingForOtherApproval,
        _ => RelationshipState.Undefined,
    };

    public bool IsBlockedBySelf(string? profileId) => profileId is not null && blockedBySelf.Contains(profileId);

    public bool IsBlockedByOther(string? profileId) => profileId is not null && blockedByOther.Contains(profileId);

    public int GetProfileCount(RelationshipState state) => state == RelationshipState.BlockedByOther ? 0 : SetOf(state)?.Count ?? 0;

    /// <summary>Number of requests for a friendship or a label that the player can answer. Until he may have friends, nothing calls him to them.</summary>
    public int CountAnswerableRequests() => !AccountGate.IsOpen(Wish.Friends) ? 0
        : inboundRequests.Count + GetKnownProfilesLabel(SpecialRelationRequest.RequestIn, 0, 0)!.Count;

    /// <summary>
    /// The key of what stands in place of "Yes" at a friend request: where the parents have said no, and where a yes that the player has given already
    /// waits for their answer.
    /// </summary>
    public string? WhyYesWaits(string? profileId) => AccountGate.StandingFor(Wish.Friends) switch
    {
        Standing.Refused => AccountGate.LineFor(Wish.Friends)?.Key,
        Standing.Waiting when profileId is not null && welcome.Contains(profileId) => AccountGate.LineFor(Wish.Friends)?.Key,
        _ => null,
    };

    public string[] GetFriendsProfileIds() => [.. relationships];

    public string[] GetBlockedProfileIdsByMe() => [.. blockedBySelf];

    /// <summary>
    /// The player's friends in no order, to look somebody up; null from the sign-in until they have been loaded, and after the sign-out. Lists that
    /// players see take the other methods, which give friends by name.
    /// </summary>
    public IReadOnlyList<Profile>? GetFriendsList() => friendsList;

    public List<Profile>? GetFriendsListByPage(int page, int pageSize) => friendsList is null ? null : [.. PageOf(ByName(friendsList), pageSize, page)];

    public List<Profile>? GetOnlineFriendsList() => friendsList is null ? null : [.. ByName(friendsList.Where(friend => friend.IsOnline))];

    public List<Profile>? GetOnlineFriendsListByPage(int page, int pageSize) => GetOnlineFriendsList()?.Skip(page * pageSize).Take(pageSize).ToList();

    /// <summary>
    /// Gives one page; the first page is 0. All players are returned if the page size is below 1 or the page below 0, and always for blocked players.
    /// Friends stand in the order of their names, so that a player finds one among many.
    /// </summary>
    public async Task<Profile[]> GetKnownProfilesWithState(RelationshipState state, int pageSize, int page, CancellationToken ct)
    {
        if (state == RelationshipState.Approved)
            return [.. PageOf(ByName(await Load(relationships, ct)), pageSize, page)];
        if (SetOf(state) is { } set)
            return await Load(state.IsBlocked() ? set : PageOf(set, pageSize, page), ct);

        Report.Error("Unexpected relationship state: 'state'.");
        return [];
    }

    public Task<Profile[]> GetCachedKnownProfilesWithState(RelationshipState state) => Load(SetOf(state) ?? [], CancellationToken.None);

    public Task<Profile[]> GetBlockedProfiles(CancellationToken ct) => Load(blockedBySelf, ct);

    public Task<Profile[]> GetBlockedByOtherProfiles(CancellationToken ct) => Load(blockedByOther, ct);

    internal static IEnumerable<T> PageOf<T>(IEnumerable<T> all, int pageSize, int page) =>
        pageSize < 1 || page < 0 ? all : all.Skip((int)Math.Min((long)page * pageSize, int.MaxValue)).Take(pageSize);

    /// <summary>Sorted at each question, because a friend may have a new name.</summary>
    private static IEnumerable<Profile> ByName(IEnumerable<Profile> friends) =>
        friends.OrderBy(friend => friend.Name, StringComparer.Create(Managers.LocalizationManager.WordsCulture, ignoreCase: true));

    private static async Task<Profile[]> Load(IEnumerable<string> profileIds, CancellationToken ct) =>
        profileIds.ToList() is { Count: > 0 } ids ? [.. await Profiles.GetProfilesFromCacheOrService(ids, ct)] : [];
}
