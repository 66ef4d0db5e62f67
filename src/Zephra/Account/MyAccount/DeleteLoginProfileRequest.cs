using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Account;

public sealed class DeleteLoginProfileRequest : ServiceEdgeRequest<bool>
{
    private const string Mutation =
        "mutation DeleteLoginProfile($loginId: String!, $profileId: String!, $isForGood: Boolean @addition) " +
        "{deleteLoginProfile(input: { loginId: $loginId, profileId: $profileId, isForGood: $isForGood @addition}) }";

    /// <param name="loginId">The login of the account.</param>
    /// <param name="profileId">The login's profile.</param>
    /// <param name="guestToken">The token of a guest who gives up his avatar. He could not restore his account, so it is deleted at once.</param>
    public DeleteLoginProfileRequest(string loginId, string profileId, string? guestToken = null)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeLogins() + "/graphql", needsAuthorization: guestToken is null)
    {
        GraphQLQuery = new GraphQLQuery { Query = Mutation, Variables = JsonConvert.SerializeObject(new { loginId, profileId, isForGood = guestToken is not null }) };
        if (guestToken is not null)
            Request.AddHeader("Authorization", "Bearer " + guestToken);
    }

    /// <summary>Also checks the answer's errors, because the service refuses with a successful HTTP status.</summary>
    protected override bool GetSuccessValue(HttpResponseData response) =>
        ReadAt<GraphQLError[]>(response, "errors") is null or [] && ReadAt<object>(response, "data.deleteLoginProfile") is not false;
}
