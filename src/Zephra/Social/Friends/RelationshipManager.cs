using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>The player's friends, requests and blocks.</summary>
public sealed class RelationshipManager
{
    private Dictionary<string, RelationshipState> states = [];
    private List<Profile>? friends;
    private CancellationTokenSource? work;

    /// <summary>Raised with the id of a player who has become a friend, has asked or been asked, or is blocked; ask for his state.</summary>
    public event Action<string>? OnRelationshipAdded;

    public event Action<string>? OnRelationshipRemoved;

    /// <summary>Null until they have been loaded.</summary>
    public IReadOnlyList<Profile>? FriendsList => friends;

    private static ProfileRelationshipService Service => Services.ProfileRelationshipService;

    /// <summary>Undefined for everyone until the relationships have been loaded.</summary>
    public RelationshipState GetRelationshipState(string? profileId) =>
        profileId is null ? RelationshipState.Undefined : states.GetValueOrDefault(profileId);

    public int GetProfileCount(RelationshipState state) => states.Values.Count(known => known == state);

    /// <summary>Pages count from 0.</summary>
    public async Task<Profile[]> GetKnownProfilesWithState(RelationshipState state, int pageSize, int page, CancellationToken ct)
    {
        var ids = states.Where(known => known.Value == state).Select(known => known.Key).Skip(page * pageSize).Take(pageSize).ToList();
        return ids.Count == 0 ? [] : [.. await ProfileManager.Instance.GetProfilesFromCacheOrService(ids, ct)];
    }

    public bool IsBlockedBySelf(string? profileId) => GetRelationshipState(profileId) == RelationshipState.BlockedBySelf;

    /// <summary>Loads them again. What was loaded before stays where the service does not answer.</summary>
    public async Task UpdateRelationships(CancellationToken ct)
    {
        if (DataModels.Get<UserSession>().Profile?.Id is not { } ownId)
            return;

        work ??= new CancellationTokenSource();
        using var either = CancellationTokenSource.CreateLinkedTokenSource(work.Token, ct);
        var listing = await Service.GetAllRelationships(ownId, either.Token);
        if (listing is null)
            return;

        either.Token.ThrowIfCancellationRequested();
        var known = new Dictionary<string, RelationshipState>();
        foreach (var (state, others) in listing)
        {
            foreach (var other in others)
                known.TryAdd(other.Id!, state);
        }

        var lost = states.Keys.Except(known.Keys).ToList();
        var changed = known.Where(entry => GetRelationshipState(entry.Key) != entry.Value).Select(entry => entry.Key).ToList();
        states = known;
        changed.ForEach(id => OnRelationshipAdded?.Invoke(id));
        foreach (var id in lost)
            Show(id, RelationshipState.Undefined);
        friends = friends?.FindAll(friend => GetRelationshipState(friend.Id) == RelationshipState.Approved) ?? [];
        foreach (var (state, others) in listing)
        {
            foreach (var profile in await ProfileManager.Instance.GetProfilesFromCacheOrServer(others, either.Token))
            {
                if (state == RelationshipState.Approved)
                    AddToFriendsList(profile);
                profile.SetState(state);
            }
        }
    }

    /// <summary>Leaves the player himself out.</summary>
    public void AddToFriendsList(Profile profile)
    {
        friends ??= [];
        if (profile.Id != DataModels.Get<UserSession>().Profile?.Id && !friends.Exists(friend => friend.Id == profile.Id))
            friends.Add(profile);
    }

    public async Task CreateFriendRequest(string profileId, CancellationToken ct)
    {
        if (await Service.RequestRelationship(profileId, ct))
            Set(profileId, RelationshipState.WaitingForOtherApproval);
    }

    public async Task<bool> AcceptFriendRequest(string profileId)
    {
        var request = Service.AcceptRelationship(profileId);
        if (!await request.Send(CancellationToken.None))
        {
            ServiceLocator.GetInstance<ILogIt>().LogError("Failed to accept relationship:" + request.GetResponseErrorMessage());
            return false;
        }

        Set(profileId, RelationshipState.Approved);
        if (ProfileManager.Instance.GetOrCreateProfile(profileId) is { } friend)
            AddToFriendsList(friend);
        return true;
    }

    public async Task<bool> RejectFriendRequest(string profileId) =>
        Forget(profileId, await Service.RejectInboundRelationship(profileId).Send(CancellationToken.None));

    public async Task RemoveOutboundRelationshipRequest(string profileId) =>
        Forget(profileId, await Service.CancelOutboundRelationship(profileId).Send(CancellationToken.None));

    public async Task DeleteRelationship(string profileId, CancellationToken ct)
    {
        if (!Forget(profileId, await Service.DeleteRelationship(profileId).Send(ct)))
            return;

        friends?.RemoveAll(friend => friend.Id == profileId);
        EventBus.Instance.Publish(new RelationshipEvent(RelationshipEventType.FRIEND_REMOVED, profileId));
    }

    public void Reset()
    {
        work?.Cancel();
        work?.Dispose();
        (work, friends) = (null, null);
        states.Clear();
    }

    private void Show(string profileId, RelationshipState state)
    {
        ProfileManager.Instance.GetOrCreateProfile(profileId)?.SetState(state);
        (state == RelationshipState.Undefined ? OnRelationshipRemoved : OnRelationshipAdded)?.Invoke(profileId);
    }

    private void Set(string profileId, RelationshipState state)
    {
        states[profileId] = state;
        Show(profileId, state);
    }

    private bool Forget(string profileId, bool isDone)
    {
        if (isDone && states.Remove(profileId))
            Show(profileId, RelationshipState.Undefined);
        return isDone;
    }
}
