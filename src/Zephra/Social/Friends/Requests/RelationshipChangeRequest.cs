using Zephra.Net;

namespace Zephra.Social;

/// <summary>Changes what the player and another are to each other. Answers whether it has changed.</summary>
public abstract class RelationshipChangeRequest : RelationshipRequest<bool>
{
    private protected RelationshipChangeRequest(string verb, string version, string? profileId, params string?[] path)
        : base(verb, version, profileId, path)
    {
    }

    protected override bool GetSuccessValue(HttpResponseData response) => true;
}
