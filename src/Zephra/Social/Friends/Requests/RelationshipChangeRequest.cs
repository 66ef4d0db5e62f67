using Zephra.Net;

namespace Zephra.Social;

/// <summary>Changes the relationship between the player and another one. Gives true if the service has carried it out.</summary>
public abstract class RelationshipChangeRequest : RelationshipRequest<bool>
{
    private protected RelationshipChangeRequest(string verb, string version, string? profileId, params string?[] path)
        : base(verb, version, profileId, path)
    {
    }

    protected override bool GetSuccessValue(HttpResponseData response) => true;
}
