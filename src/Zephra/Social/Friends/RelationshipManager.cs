using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Keeps the player's friends, friend requests and blocks. Screens ask this manager for a relationship, never the service.</summary>
public sealed partial class RelationshipManager
{
    private readonly SpecialRelationshipManager special;
    private readonly HashSet<string> relationships = [];
    private readonly HashSet<string> inboundRequests = [];
    private readonly HashSet<string> outboundRequests = [];

    /// <summary>Who has asked the player and got a yes, while he may not have friends yet.</summary>
    private readonly HashSet<string> welcome = [];

    private readonly HashSet<string> blockedBySelf = [];
    private readonly HashSet<string> blockedByOther = [];
    private List<Profile>? friendsList = [];
    private bool isReadyToConnect;
    private CancellationTokenSource? work;

    /// <summary>Number of changes so far. If it changes while a list is being loaded, the list is outdated and loaded again.</summary>
    private int changes;

    public RelationshipManager() => special = new SpecialRelationshipManager(this);

    /// <summary>Raised with the id of a player who is a new friend, has a new friend request or was blocked; his state tells which.</summary>
    public event Action<string>? OnRelationshipAdded;

    public event Action<string>? OnRelationshipRemoved;

    /// <summary>Raised with the id of a friend who has got a label, such as "best friend", or a request for one.</summary>
    public event Action<string>? OnSpecialRelationshipAdded;

    public event Action<string>? OnSpecialRelationshipRemoved;

    private static ProfileRelationshipService Service => Services.ProfileRelationshipService;

    private static ProfileManager Profiles => ProfileManager.Instance;

    private static string? OwnId => ServiceHelper.CurrentProfileId;

    private CancellationToken Token => work?.Token ?? CancellationToken.None;

    public void Initialize() => Reset();

    /// <summary>Clears all data without raising events, and cancels running work.</summary>
    public void Reset()
    {
        foreach (var id in relationships)
            Managers.RosterManager.DisconnectFrom(id);
        foreach (var set in (HashSet<string>[])[relationships, inboundRequests, outboundRequests, welcome, blockedBySelf, blockedByOther])
            set.Clear();
        special.Reset();

        var running = work;
        work = null;
        friendsList = null;
        isReadyToConnect = false;
        running?.Cancel();
        running?.Dispose();
    }

    /// <summary>Reloads all relationships. If the service does not answer, the old ones stay.</summary>
    public async Task UpdateRelationships(CancellationToken ct)
    {
        if (OwnId is not { } ownId)
            return;

        work ??= new CancellationTokenSource();
        using var either = CancellationTokenSource.CreateLinkedTokenSource(work.Token, ct);
        try
        {
            Dictionary<RelationshipState, RelationObject[]>? listing;
            int changesBefore;
            do
            {
                changesBefore = changes;
                listing = await Service.GetAllRelationships(ownId, ServiceHelper.CurrentGameId, either.Token);
            }
            while (listing is not null && changes != changesBefore);

            if (listing is null)
            {
                Report.Error("Failed to get relationships");
                return;
            }

            SetRelationshipStates(listing);
            await CacheRelationshipProfiles(listing.Values.SelectMany(others => others).Select(other => other.Id!), either.Token);
        }
        catch (OperationCanceledException) when (!ct.CanBeCanceled)
        {
            // The player has signed out, and no caller is waiting for the result.
        }
    }

    /// <summary>Adds a friend to the list, unless he is in it already or is the player himself.</summary>
    public void AddToFriendsList(Profile profile)
    {
        if (profile.Id != OwnId && friendsList?.Exists(friend => friend.Id == profile.Id) != true)
            (friendsList ??= []).Add(profile);
    }

    /// <summary>
    /// Like <see cref="GetRelationshipState"/>, but also tells whether the other player has blocked this one. Only for <see cref="Profile"/>.
    /// </summary>
    internal RelationshipState GetProfileState(string? profileId) =>
        !IsBlockedBySelf(profileId) && IsBlockedByOther(profileId) ? RelationshipState.BlockedByOther : GetRelationshipState(profileId);

    internal void InvokeOnSpecialRelationshipAdded(string profileId) => OnSpecialRelationshipAdded?.Invoke(profileId);

    internal void InvokeOnSpecialRelationshipRemoved(string profileId) => OnSpecialRelationshipRemoved?.Invoke(profileId);

    internal void CountChange() => changes++;

    private bool AddRelationship(HashSet<string> set, string profileId)
    {
        if (!set.Add(profileId))
            return false;

        OnRelationshipAdded?.Invoke(profileId);
        return true;
    }

    private bool RemoveRelationship(HashSet<string> set, string? profileId)
    {
        if (profileId is null || !set.Remove(profileId))
            return false;

        OnRelationshipRemoved?.Invoke(profileId);
        return true;
    }

    private void SetRelationshipStates(Dictionary<RelationshipState, RelationObject[]> listing)
    {
        var formerFriends = relationships.ToList();
        var touched = new HashSet<string>();
        foreach (var (state, others) in listing)
        {
            if (SetOf(state) is not { } set)
                continue;

            if (state == RelationshipState.Approved)
                special.SetLabels(others);
            touched.UnionWith(set);
            SetRelationships(set, others);
            touched.UnionWith(set);
        }

        foreach (var id in formerFriends.Except(relationships).ToList())
            ForgetFriend(id);
        foreach (var id in touched)
            ShowState(id);

        friendsList ??= [];
        isReadyToConnect = true;
        ConnectFriendsToPresence();
    }

    private void SetRelationships(HashSet<string> set, RelationObject[] others)
    {
        var lost = set.Except(others.Select(other => other.Id!)).ToList();
        foreach (var other in others)
            AddRelationship(set, other.Id!);
        foreach (var id in lost)
            RemoveRelationship(set, id);
    }

    /// <summary>Loads the players' names and pictures, and adds those who are friends to the friends list.</summary>
    private async Task CacheRelationshipProfiles(IEnumerable<string> profileIds, CancellationToken ct)
    {
        foreach (var profile in await Profiles.GetProfilesFromCacheOrService(profileIds.Distinct(), ct))
        {
            if (relationships.Contains(profile.Id!))
                AddToFriendsList(profile);
        }
    }

    private void ConnectFriendsToPresence()
    {
        if (isReadyToConnect && relationships.Count > 0 && PresenceConnection.Instance.IsConnected())
            Managers.RosterManager.ConnectWith(GetFriendsProfileIds());
    }

    private void ShowState(string profileId) => Profiles.GetOrCreateProfile(profileId)?.SetState(GetProfileState(profileId));

    /// <summary>Must be called after every change of a player's state: it updates his profile, and has lists loaded again that are on their way.</summary>
    private void Settle(string profileId)
    {
        CountChange();
        ShowState(profileId);
    }

    private void EndRequests(string profileId)
    {
        RemoveRelationship(inboundRequests, profileId);
        RemoveRelationship(outboundRequests, profileId);
    }

    /// <returns>Whether he is a new friend. False if one of the two has blocked the other meanwhile, since a block ends the friendship.</returns>
    private bool BeginFriendship(string profileId)
    {
        if (GetProfileState(profileId).IsBlocked())
            return false;

        EndRequests(profileId);
        AddToFriendsList(Profiles.GetOrCreateProfile(profileId)!);
        var isNew = AddRelationship(relationships, profileId);
        if (isNew && PresenceConnection.Instance.IsConnected())
            Managers.RosterManager.ConnectWith(profileId);
        Settle(profileId);
        return isNew;
    }

    private void EndFriendship(string profileId)
    {
        if (RemoveRelationship(relationships, profileId))
            ForgetFriend(profileId);
        Settle(profileId);
    }

    private void ForgetFriend(string profileId)
    {
        friendsList?.RemoveAll(friend => friend.Id == profileId);
        special.RemoveAllLabels(profileId);
        Managers.RosterManager.DisconnectFrom(profileId);
    }

    /// <summary>Adds the block before ending the friendship, so that no listener sees the player as a stranger in between.</summary>
    private void BeginBlock(HashSet<string> direction, string profileId)
    {
        AddRelationship(direction, profileId);
        EndRequests(profileId);
        EndFriendship(profileId);
    }

    private void EndBlock(HashSet<string> direction, string profileId)
    {
        RemoveRelationship(direction, profileId);
        Settle(profileId);
    }

    private HashSet<string>? SetOf(RelationshipState state) => state switch
    {
        RelationshipState.WaitingForOtherApproval => outboundRequests,
        RelationshipState.WaitingForOwnApproval => inboundRequests,
        RelationshipState.Approved => relationships,
        RelationshipState.BlockedBySelf => blockedBySelf,
        RelationshipState.BlockedByOther => blockedByOther,
        _ => null,
    };
}
