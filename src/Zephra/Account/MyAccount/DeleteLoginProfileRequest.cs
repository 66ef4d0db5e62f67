using Zephra.Net;

namespace Zephra.Account;

public sealed class DeleteLoginProfileRequest : ServiceEdgeRequest<bool>
{
    private const string Mutation =
        "mutation DeleteLoginProfile($loginId: String!, $profileId: String!) {deleteLoginProfile(input: { loginId: $loginId, profileId: $profileId}) }";

    public DeleteLoginProfileRequest(string loginId, string profileId)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeLogins() + "/graphql", needsAuthorization: true) =>
        GraphQLQuery = new GraphQLQuery { Query = Mutation, Variables = new { loginId, profileId } };

    /// <summary>A refusal arrives as a success of the transport.</summary>
    protected override bool GetSuccessValue(HttpResponseData response) =>
        ReadAt<GraphQLError[]>(response, "errors") is null or [] && ReadAt<object>(response, "data.deleteLoginProfile") is true;
}
