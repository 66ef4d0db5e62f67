namespace Zephra.Social;

/// <summary>Sends a friend request to another player.</summary>
public sealed class RequestRelationshipRequest : RelationshipChangeRequest
{
    public RequestRelationshipRequest(string profileId)
        : base("POST", "v2", OwnId, "requests") => SetBody(new() { ["profileId"] = OwnId, ["profileIdOfTarget"] = profileId });
}
