using System.Diagnostics.CodeAnalysis;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

// The player's own actions. Each change is stored as soon as the service has confirmed it, so the notification that follows changes nothing.
public sealed partial class RelationshipManager
{
    private const int LabelRequestsOnPage = 25;

    /// <summary>Sends a friend request. Like the other methods here, gives false if the service refuses.</summary>
    public async Task<bool> CreateFriendRequest(string? profileId, CancellationToken ct)
    {
        if (!IsOtherPlayer(profileId, "create a relationship"))
            return false;

        if (!await IsDone(Service.RequestRelationship(profileId), "create relationship request", profileId, RelationshipState.WaitingForOtherApproval, ct))
            return false;

        // The other player may have answered before the service's response arrived; then his answer counts.
        if (GetProfileState(profileId) is RelationshipState.Undefined or RelationshipState.WaitingForOwnApproval)
            AddRelationship(outboundRequests, profileId);
        Settle(profileId);
        return true;
    }

    /// <summary>Whether the player may say yes to a request. If not, his way out opens, and the request says from then on what his yes waits for.</summary>
    public async Task<bool> MayAccept(string profileId, CancellationToken ct)
    {
        if (await AccountGate.Pass(Wish.Friends, ct))
            return true;

        welcome.Add(profileId);
        Profiles.GetOrCreateProfile(profileId)?.ShowAgain();
        return false;
    }

    public async Task<bool> AcceptFriendRequest(string? profileId)
    {
        if (!IsOtherPlayer(profileId, "accept a relationship")
            || !await IsDone(Service.AcceptRelationship(profileId), "accept relationship", profileId, RelationshipState.Approved, Token))
            return false;

        BeginFriendship(profileId);
        return true;
    }

    public async Task<bool> RejectFriendRequest(string? profileId)
    {
        if (!IsOtherPlayer(profileId, "reject a relationship")
            || !await IsDone(Service.RejectInboundRelationship(profileId), "reject relationship", profileId, RelationshipState.Undefined, Token))
            return false;

        EndRequests(profileId);
        Settle(profileId);
        return true;
    }

    public async Task<bool> DeleteRelationship(string? profileId)
    {
        if (!IsOtherPlayer(profileId, "delete a relationship")
            || !await IsDone(Service.DeleteRelationship(profileId), "delete relationship", profileId, RelationshipState.Undefined, Token))
            return false;

        EnterUnfriending(profileId);
        return true;
    }

    public async Task<bool> RemoveOutboundRelationshipRequest(string? profileId)
    {
        if (!IsOtherPlayer(profileId, "reject a relationship request")
            || !await IsDone(Service.CancelOutboundRelationship(profileId), "delete relationship", profileId, RelationshipState.Undefined, Token))
            return false;

        RemoveRelationship(outboundRequests, profileId);
        Settle(profileId);
        return true;
    }

    public void BlockProfile(string? profileId)
    {
        if (!string.IsNullOrEmpty(profileId))
            Block(profileId).Detach("A player was not blocked");
    }

    public async Task<bool> UnblockProfile(string? profileId)
    {
        if (string.IsNullOrEmpty(profileId) || !await IsDone(Service.UnblockProfile(profileId), "unblock relationship", profileId, RelationshipState.Undefined, Token))
            return false;

        EndBlock(blockedBySelf, profileId);
        return true;
    }

    /// <summary>Stores a block by the player that the backend has confirmed, for example as part of a report.</summary>
    public void EnterBlock(string profileId) => BeginBlock(blockedBySelf, profileId);

    /// <summary>Stores the end of a friendship that the backend has confirmed.</summary>
    public void EnterUnfriending(string profileId)
    {
        EndFriendship(profileId);
        Publish(RelationshipEventType.FRIEND_REMOVED, profileId);
    }

    public Task RequestSpecialLabel(string profileId, string label, CancellationToken ct) => special.RequestSpecialLabel(profileId, label, ct);

    /// <exception cref="ServiceException">The service did not accept the answer.</exception>
    public Task AcceptSpecialFriendRequest(string profileId, string label, string labelRequestId, CancellationToken ct) =>
        special.AcceptSpecialFriendRequest(profileId, label, labelRequestId, ct);

    public Task RejectSpecialFriendIncomingRequest(string? profileId, string label, string labelRequestId, CancellationToken ct) =>
        special.RejectInComingSpecialFriendRequest(profileId, labelRequestId, label, ct);

    public Task CancelSpecialFriendRequest(string? targetProfileId, string labelRequestId, string label, CancellationToken ct) =>
        special.CancelOutGoingSpecialFriendRequest(targetProfileId, labelRequestId, label, ct);

    public Task RemoveSpecialFriendLabelRequest(string profileId, string label, CancellationToken ct) => special.RemoveSpecialFriendLabelRequest(profileId, label, ct);

    public Task<Profile[]> GetKnownProfilesWithLabel(SpecialRelationRequest kind, int pageSize, int page, CancellationToken ct) =>
        special.GetKnownProfilesWithLabel(kind, pageSize, page, ct);

    /// <summary>Whether this friend has requested the label and waits for the player's answer.</summary>
    public bool IsAskedFor(string? label, string? friendId) => GetKnownProfilesLabel(SpecialRelationRequest.RequestIn, 0, 0)!
        .Exists(request => request.Id == friendId && request.LabelRelationObjects!.Exists(asked => asked.Label == label));

    public List<RelationObject>? GetKnownProfilesLabel(SpecialRelationRequest kind, int pageSize, int page) => special.GetKnownProfilesLabel(kind, pageSize, page);

    public Task<List<LabelFriendNode>> GetRelationLabelOut(int nextPageId, CancellationToken ct) => Service.GetRelationLabelOut(nextPageId, LabelRequestsOnPage, ct);

    public Task<List<LabelFriendNode>> GetRelationLabelIn(int nextPageId, CancellationToken ct) => Service.GetRelationLabelIn(nextPageId, LabelRequestsOnPage, ct);

    public Task<int> GetNumberOfUnreadRelationshipAndLabel(CancellationToken ct) => Service.GetNumberOfUnreadRelationshipAndLabelRequest().Send(ct);

    public Task<int> GetNumberOfUnreadLabelRequest(CancellationToken ct) => Service.GetNumberOfUnreadLabelRequest().Send(ct);

    public Task<int> GetNumberOfUnreadRelationshipRequest(CancellationToken ct) => Service.GetNumberOfUnreadRelationshipRequest().Send(ct);

    /// <summary>Reloads all relationships in the background, where the player may not have heard of each change.</summary>
    internal void CatchUp() => UpdateRelationships(CancellationToken.None).Detach("The player's friends were not loaded");

    /// <summary>Makes a change. If its answer gets lost, the service may have made it all the same, so what it lists then decides.</summary>
    /// <param name="isSeen">Whether the loaded relationships show what the player wants.</param>
    internal async Task<bool> Change(RelationshipChangeRequest request, Func<bool> isSeen, CancellationToken ct)
    {
        if (await request.TrySend(ct))
            return true;

        if (request.MayHaveArrived)
        {
            await UpdateRelationships(ct);
            return isSeen();
        }

        CatchUp();
        return false;
    }

    private static bool IsOtherPlayer([NotNullWhen(true)] string? profileId, string attempt)
    {
        if (!string.IsNullOrEmpty(profileId))
            return profileId != OwnId;

        Report.Error($"[RelationshipManager] - Trying to {attempt} without providing a valid profileId");
        return false;
    }

    private async Task<bool> IsDone(RelationshipChangeRequest request, string attempt, string profileId, RelationshipState wanted, CancellationToken ct)
    {
        var isDone = await Change(request, () => GetRelationshipState(profileId) == wanted, ct);
        if (!isDone)
            Report.Error($"Failed to {attempt}:{request.GetResponseErrorMessage()}");
        return isDone;
    }

    private static void Publish(RelationshipEventType type, string profileId) => EventBus.Instance.Publish(new RelationshipEvent(type, profileId));

    private async Task Block(string profileId)
    {
        if (await IsDone(Service.Block(profileId), "block relationship", profileId, RelationshipState.BlockedBySelf, Token))
            EnterBlock(profileId);
    }
}
