namespace Zephra.Social;

/// <summary>Asks another player to be a friend.</summary>
public sealed class RequestRelationshipRequest : RelationshipRequest
{
    public RequestRelationshipRequest(string profileId)
        : base("POST", "/requests") =>
        Request.SetBody(JsonText.Write(new Dictionary<string, object?> { ["profileId"] = OwnId, ["profileIdOfTarget"] = profileId }));
}
