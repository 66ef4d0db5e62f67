using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Changes what the player and another are to each other. Answers whether it has changed.</summary>
public abstract class RelationshipRequest : ServiceBaseRequest<bool>
{
    private protected static string? OwnId => DataModels.Get<UserSession>().Profile?.Id;

    /// <param name="verb">What is done.</param>
    /// <param name="path">Below the relationships of the player.</param>
    private protected RelationshipRequest(string verb, string path)
        : this(verb, OwnId, path)
    {
    }

    private protected RelationshipRequest(string verb, string? profileId, string path)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileRelationships(), needsAuthorization: true)
    {
        Request.Verb = verb;
        Request.Url = $"{BaseUrl}/v2/profiles/{profileId}/relationships{path}";
    }

    protected override bool GetSuccessValue(HttpResponseData response) => true;
}
