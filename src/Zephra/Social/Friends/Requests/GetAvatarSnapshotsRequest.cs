/*
 * Fetches the avatars of several players for the current game in one GraphQL call. The constructor
 * writes the player ids and the game id as JSON variables, and the answer is unwrapped to the
 * array of profiles.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Social;

public sealed class GetAvatarSnapshotsRequest : ServiceEdgeRequest<ProfileAvatarData[]>
{
    private const string Query =
        "query GetAvatarSnapshots($profileIds: [String!]!, $gameId: String!) { profiles(profileIds: $profileIds) " +
        "{ id avatar(preferredGameId:$gameId){ gameId face full } } }";

    public GetAvatarSnapshotsRequest(IEnumerable<string> profileIds)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeRelationships() + "/graphql", needsAuthorization: true) => GraphQLQuery = new GraphQLQuery
        {
            Query = Query,
            Variables = JsonText.Write(new Dictionary<string, object?>
            {
                ["profileIds"] = profileIds,
                ["gameId"] = GameConfig.Instance.EnvironmentConfig.GameId,
            }),
        };

    /// <summary>
    /// Gives null if the body, its data or its profile list is missing, so callers must allow for
    /// that.
    /// </summary>
    protected override ProfileAvatarData[]? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<AvatarSnapshotResponse>(GetJsonFromBinary(response))?.Data?.Profiles;
}
