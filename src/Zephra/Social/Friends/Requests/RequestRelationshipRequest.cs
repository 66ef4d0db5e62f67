namespace Zephra.Social;

/// <summary>Asks another player to be a friend.</summary>
public sealed class RequestRelationshipRequest : RelationshipChangeRequest
{
    public RequestRelationshipRequest(string profileId)
        : base("POST", "v2", OwnId, "requests") => SetBody(new() { ["profileId"] = OwnId, ["profileIdOfTarget"] = profileId });
}
