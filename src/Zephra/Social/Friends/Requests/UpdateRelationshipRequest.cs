namespace Zephra.Social;

/// <summary>Answers a player who wants to be a friend.</summary>
public sealed class UpdateRelationshipRequest : RelationshipRequest
{
    /// <param name="requesterId">Who has asked.</param>
    /// <param name="state">"approved" or "rejected".</param>
    public UpdateRelationshipRequest(string requesterId, string state)
        : base("PUT", requesterId, "/requests/" + OwnId) =>
        Request.SetBody(JsonText.Write(new Dictionary<string, object?> { ["profileId"] = OwnId, ["state"] = state }));
}
