/*
 * Builds the backend requests about friendships, blocks and labels. Many methods only return a
 * request object, which the caller sends, so that it can choose how to send it and read the
 * outcome afterwards; others send at once and return the answer. GetAllRelationships is the only
 * one that keeps state: it runs one request at a time under a lock and lets calls that waited use
 * the newest answer if it is recent enough for them.
 */
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Sends requests about friendships, friend requests and blocks to the backend.</summary>
public sealed class ProfileRelationshipService : ServiceBase
{
    private const string Approved = "approved";
    private const string Rejected = "rejected";

    private readonly SimpleLock getAllRelationshipsLock = new();
    /// <summary>
    /// The last completed listing, replaced only while the lock is held. An unanswered request is
    /// stored too, with null as its Others.
    /// </summary>
    private Listing? latest;

    /// <summary>
    /// Gives all players related to this one, or null if the service did not answer. Calls made at the same time share one request, but a
    /// call never gets the answer of a request that was sent before it.
    /// </summary>
    public async Task<Dictionary<RelationshipState, RelationObject[]>?> GetAllRelationships(string profileId, string gameId, CancellationToken ct)
    {
        // Both values are taken before waiting for the lock. Afterwards they show whether a
        // listing has been completed during the wait, and whether its request is too old for this
        // call.
        var (before, askedIn) = (latest, App.Clock.Frame);
        using var held = await getAllRelationshipsLock.Hold(ct);
        // Example: a request is sent in frame 10. A second call from frame 10 waits and shares its
        // answer, even if that is null, since 10 >= 10. A call from frame 12 finds 10 < 12 and
        // sends its own request, perhaps in frame 40; a call from frame 15 that waited behind it
        // can then share that one. A listing for another profile is not shared.
        if (latest is { } shared && !ReferenceEquals(shared, before) && shared.ProfileId == profileId && shared.SentInFrame >= askedIn)
            return shared.Others;

        // Read before the request is awaited. The frame in which the answer arrives would make the
        // listing look newer than it is, and calls made in the meantime would accept data from
        // before them.
        var sentIn = App.Clock.Frame;
        // If this throws, latest keeps its old value, so a waiting call does not take the failure
        // for an answer and sends its own request.
        latest = new Listing(profileId, sentIn, await GetAllRelationshipsInternal(profileId, gameId, ct));
        return latest.Others;
    }

    /// <summary>
    /// Goes past the lock and the stored listing, so each call sends a request of its own and
    /// leaves nothing for others to share.
    /// </summary>
    public Task<Dictionary<RelationshipState, RelationObject[]>?> GetAllRelationshipsInternal(string profileId, string gameId, CancellationToken ct) =>
        new GetAllRelationshipsRequest(profileId, gameId).TrySend(ct);

    /// <summary>Tells which of these players are friends of the signed-in player.</summary>
    public Task<Dictionary<RelationshipState, string[]>> GetRelationshipState(string[] profileIds, CancellationToken ct) =>
        new RequestGetRelationshipState(profileIds).Send(ct);

    /// <summary>Gives the current paths of players' avatar pictures, or null if the service did not answer.</summary>
    public async Task<IReadOnlyList<ProfileAvatarData>?> GetAvatarSnapshots(IEnumerable<string> profileIds, CancellationToken ct) =>
        await new GetAvatarSnapshotsRequest(profileIds).TrySend(ct);

    /// <summary>
    /// Nothing is sent until the caller does so. RelationshipManager.Change, for instance, uses
    /// TrySend and, on failure, asks the same object whether the request may have arrived.
    /// </summary>
    public RequestRelationshipRequest RequestRelationship(string profileId) => new(profileId);

    public UpdateRelationshipRequest AcceptRelationship(string requesterId) => UpdateRelationships(requesterId, Approved);

    public UpdateRelationshipRequest RejectInboundRelationship(string requesterId) => UpdateRelationships(requesterId, Rejected);

    /// <summary>
    /// The state goes into the request unchecked; accepting and rejecting differ only in the word
    /// passed here.
    /// </summary>
    public UpdateRelationshipRequest UpdateRelationships(string requesterId, string state) => new(requesterId, state);

    public DeleteRelationshipRequestRequest CancelOutboundRelationship(string recipientId) => new(recipientId);

    public DeleteRelationshipRequest DeleteRelationship(string profileId) => new(profileId);

    public BlockRequest Block(string profileId) => new(profileId);

    public UnblockProfileRequest UnblockProfile(string profileId) => new(profileId);

    public GetNumberOfUnreadRelationshipRequestRequest GetNumberOfUnreadRelationshipRequest() => new();

    public GetNumberOfUnreadLabelRequest GetNumberOfUnreadLabelRequest() => new();

    public GetNumberOfUnreadRelationshipAndLabelRequest GetNumberOfUnreadRelationshipAndLabelRequest() => new();

    public RequestLabel RequestLabel(string targetId, string label) => new(targetId, label);

    public CancelOutgoingLabelRequest CancelOutgoingLabel(string targetId, string requestId) => new(targetId, requestId);

    /// <summary>
    /// Needs the id of the label request besides that of the player, unlike the answer to a friend
    /// request, which is identified by the requester alone.
    /// </summary>
    public AnswerIncomingLabelRequest AcceptIncomingLabel(string requesterId, string requestId) => new(requesterId, requestId, Approved);

    public AnswerIncomingLabelRequest RejectIncomingLabel(string requesterId, string requestId) => new(requesterId, requestId, Rejected);

    public RemoveLabel RemoveLabel(string otherId, string label) => new(otherId, label);

    public Task<LabelRequest[]> GetLabelRequestsBetweenMeAndOther(string otherId, CancellationToken ct) => new GetLabelRequestsBetweenMeAndOther(otherId).Send(ct);

    public Task<LabelRequest[]> GetLabelRequestsBetweenOtherAndMe(string otherId, CancellationToken ct) => new GetLabelRequestsBetweenOtherAndMe(otherId).Send(ct);

    public Task<LabelRequest[]> GetMyOutgoingLabels(CancellationToken ct) => new GetMyOutgoingLabelRequests().Send(ct);

    /// <summary>Gives the best friends and the sweetheart of any player.</summary>
    public Task<ChosenFriends[]> GetRelationshipsWithLabel(string profileId, CancellationToken ct) => new GetRelationshipsWithLabel(profileId).Send(ct);

    /// <param name="page">The first page is 1.</param>
    public async Task<List<LabelFriendNode>> GetRelationLabelIn(int page, int pageSize, CancellationToken ct) =>
        await new GetRelationLabelInRequest(page, pageSize).Send(ct);

    public async Task<List<LabelFriendNode>> GetRelationLabelOut(int page, int pageSize, CancellationToken ct) =>
        await new GetRelationLabelOutRequest(page, pageSize).Send(ct);

    public async Task<List<LabelFriendNode>> GetAllRelationshipsWithLabels(string label, int page, int pageSize, CancellationToken ct) =>
        await new GetAllRelationshipsWithFilter(label, page, pageSize).Send(ct);

    /// <summary>
    /// SentInFrame is the frame of sending, not of the answer; GetAllRelationships relies on this
    /// when it decides whether a listing may be shared.
    /// </summary>
    private sealed record Listing(string ProfileId, int SentInFrame, Dictionary<RelationshipState, RelationObject[]>? Others);
}
