using Zephra.Net;

namespace Zephra.Social;

/// <summary>The client of the services that know how players stand to each other.</summary>
public sealed class ProfileRelationshipService(ICacheProvider cacheProvider) : ServiceBase
{
    /// <summary>Keeps the answers that do not change while the player is signed in.</summary>
    public ICacheProvider CacheProvider { get; } = cacheProvider;

    /// <summary>Where the pictures of players are now; null where the service did not answer.</summary>
    public async Task<IReadOnlyList<ProfileAvatarData>?> GetAvatarSnapshots(IEnumerable<string> profileIds, CancellationToken ct) =>
        await new GetAvatarSnapshotsRequest(profileIds).Send(ct);

    /// <summary>Null where the service did not answer.</summary>
    public Task<Dictionary<RelationshipState, RelationObject[]>?> GetAllRelationships(string profileId, CancellationToken ct) =>
        new GetAllRelationshipsRequest(profileId).Send(ct);

    public Task<bool> RequestRelationship(string profileId, CancellationToken ct) => new RequestRelationshipRequest(profileId).Send(ct);

    public UpdateRelationshipRequest AcceptRelationship(string requesterId) => new(requesterId, "approved");

    public UpdateRelationshipRequest RejectInboundRelationship(string requesterId) => new(requesterId, "rejected");

    public DeleteRelationshipRequestRequest CancelOutboundRelationship(string recipientId) => new(recipientId);

    public DeleteRelationshipRequest DeleteRelationship(string profileId) => new(profileId);
}
