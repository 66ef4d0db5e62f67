/*
 * Asks for name, culture, avatar and membership of several profiles by GraphQL. The answer is
 * deserialized into plain response objects, and the shared profiles in ProfileManager are not
 * updated here.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

/// <summary>Fetches up to 200 profiles in one request.</summary>
public sealed class GetProfilesRequest : ServiceEdgeRequest<GetProfilesResponse>
{
    private const string Query =
        "query GetProfiles($profileIds: [String!]!, $gameId: String!){ profiles(profileIds: $profileIds){ id name culture " +
        "avatar(preferredGameId: $gameId){ gameId face full } membership { lastTierExpiry } } }";

    /// <summary>
    /// The length of the list is not checked here, so keeping to the limit is up to the caller.
    /// </summary>
    public GetProfilesRequest(IReadOnlyList<string> profileIds, string? gameId)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeRelationships() + "/graphql", needsAuthorization: true) => GraphQLQuery = new GraphQLQuery
        {
            Query = Query,
            Variables = new Dictionary<string, object?> { ["profileIds"] = profileIds, ["gameId"] = gameId },
        };

    /// <summary>
    /// The result keeps the nesting of the answer, so callers reach the profiles through Data and
    /// then Profiles, either of which can be null.
    /// </summary>
    protected override GetProfilesResponse? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<GetProfilesResponse>(GetJsonFromBinary(response));
}
