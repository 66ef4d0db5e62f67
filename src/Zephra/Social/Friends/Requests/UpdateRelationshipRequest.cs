namespace Zephra.Social;

/// <summary>Accepts or rejects a friend request.</summary>
public sealed class UpdateRelationshipRequest : RelationshipChangeRequest
{
    /// <param name="requesterId">The player who has sent the friend request.</param>
    /// <param name="state">The answer: "approved" or "rejected".</param>
    public UpdateRelationshipRequest(string requesterId, string state)
        : base("PUT", "v2", requesterId, "requests", OwnId) => SetBody(new() { ["profileId"] = OwnId, ["state"] = state });
}
