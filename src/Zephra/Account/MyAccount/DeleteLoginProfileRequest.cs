using Zephra.Net;

namespace Zephra.Account;

public sealed class DeleteLoginProfileRequest : ServiceEdgeRequest<bool>
{
    private const string Mutation =
        "mutation DeleteLoginProfile($loginId: String!, $profileId: String!) {deleteLoginProfile(input: { loginId: $loginId, profileId: $profileId}) }";

    /// <param name="loginId">Whose account it is.</param>
    /// <param name="profileId">His profile.</param>
    /// <param name="guestToken">The last access of a guest who has left his avatar behind. Nobody can take it back, so it goes at once.</param>
    public DeleteLoginProfileRequest(string loginId, string profileId, string? guestToken = null)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeLogins() + "/graphql", needsAuthorization: guestToken is null)
    {
        GraphQLQuery = new GraphQLQuery { Query = Mutation, Variables = new { loginId, profileId, isForGood = guestToken is not null } };
        if (guestToken is not null)
            Request.AddHeader("Authorization", "Bearer " + guestToken);
    }

    /// <summary>A refusal arrives as a success of the transport.</summary>
    protected override bool GetSuccessValue(HttpResponseData response) =>
        ReadAt<GraphQLError[]>(response, "errors") is null or [] && ReadAt<object>(response, "data.deleteLoginProfile") is true;
}
