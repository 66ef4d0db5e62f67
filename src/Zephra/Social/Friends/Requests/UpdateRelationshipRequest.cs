namespace Zephra.Social;

/// <summary>Answers a player who wants to be a friend.</summary>
public sealed class UpdateRelationshipRequest : RelationshipChangeRequest
{
    /// <param name="requesterId">Who has asked.</param>
    /// <param name="state">"approved" or "rejected".</param>
    public UpdateRelationshipRequest(string requesterId, string state)
        : base("PUT", "v2", requesterId, "requests", OwnId) => SetBody(new() { ["profileId"] = OwnId, ["state"] = state });
}
