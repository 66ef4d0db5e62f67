using Zephra.Net;

namespace Zephra.Social;

/// <summary>Asks for all to whom the player stands in some way.</summary>
public sealed class GetAllRelationshipsRequest : ServiceEdgeRequest<Dictionary<RelationshipState, RelationObject[]>>
{
    private const string Query =
        "query GetAllRelationships($profileId: String!, $gameId: String!){ " +
        "relationships(profileId: $profileId) { nodes { profileId labels(gameId: $gameId) } } " +
        "requestsIn(profileId: $profileId) { nodes { profileId } } requestsOut(profileId: $profileId) { nodes { profileId } } " +
        "blocked(profileId: $profileId) { nodes { profileId } } blockedBy(profileId: $profileId) { nodes { profileId } } " +
        "labelRequestsIn(profileId: $profileId, gameId: $gameId) { nodes { profileId label } } " +
        "labelRequestsOut(profileId: $profileId, gameId: $gameId) { nodes { profileId label } } }";

    /// <summary>Of a player in several lists, the first one counts.</summary>
    private static readonly (string List, RelationshipState State)[] Lists =
    [
        ("relationships", RelationshipState.Approved),
        ("requestsIn", RelationshipState.WaitingForOwnApproval),
        ("requestsOut", RelationshipState.WaitingForOtherApproval),
        ("blocked", RelationshipState.BlockedBySelf),
        ("blockedBy", RelationshipState.BlockedByOther),
    ];

    public GetAllRelationshipsRequest(string profileId)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeRelationships() + "/graphql", needsAuthorization: true) => GraphQLQuery = new GraphQLQuery
        {
            Query = Query,
            Variables = JsonText.Write(new Dictionary<string, object?>
            {
                ["profileId"] = profileId,
                ["gameId"] = GameConfig.Instance.EnvironmentConfig.GameId,
            }),
        };

    protected override Dictionary<RelationshipState, RelationObject[]> GetSuccessValue(HttpResponseData response)
    {
        var data = GetResultDataDictionary(response);
        return Lists.ToDictionary(list => list.State, list => ReadProfiles(data.GetDict(list.List)));
    }

    private static RelationObject[] ReadProfiles(Dictionary<string, object?>? list) =>
    [
        .. (list?.GetValueOrDefault("nodes") as List<object?> ?? [])
            .OfType<Dictionary<string, object?>>()
            .Select(node => node.GetString("profileId"))
            .OfType<string>()
            .Select(id => new RelationObject { Id = id }),
    ];
}
