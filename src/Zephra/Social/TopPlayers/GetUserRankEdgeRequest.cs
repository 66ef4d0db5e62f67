/*
 * Asks for the signed-in player's all-time and weekly ranks in a single GraphQL request. The
 * constructor takes the culture and id from the session, and GetSuccessValue unwraps the answer
 * into RanksGraphData.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

public sealed class GetUserRankEdgeRequest : ServiceEdgeRequest<RanksGraphData>
{
    /// <summary>
    /// The same userRank field is asked for twice, so each use needs an alias. The aliases allTime
    /// and weekly are the JSON names that RanksGraphData reads; change them only together.
    /// </summary>
    private const string Query =
        "query GetUserRank($gameId: String!, $culture: String!, $contentType: String!, $timeScopeAll: TimeScope!, $timeScopeWeekly: TimeScope!, $entityId: String!) " +
        "{ allTime: userRank(input: {gameId: $gameId, culture: $culture, contentType: $contentType, timeScope: $timeScopeAll, entityId: $entityId}) { rank score @addition } " +
        "weekly: userRank(input: {gameId: $gameId, culture: $culture, contentType: $contentType, timeScope: $timeScopeWeekly, entityId: $entityId}) { rank score @addition } }";

    public GetUserRankEdgeRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeHighScores() + "/graphql", needsAuthorization: true)
    {
        // The profile is read once, here, so a request belongs to the player who was signed in
        // when it was created.
        var profile = DataModels.Get<UserSession>().Profile;
        GraphQLQuery = new GraphQLQuery
        {
            Query = Query,
            Variables = JsonConvert.SerializeObject(new
            {
                gameId = GameConfig.Instance.EnvironmentConfig.GameId,
                culture = profile?.Culture,
                contentType = "fame",
                timeScopeAll = nameof(TimeScope.ALL_TIME),
                timeScopeWeekly = nameof(TimeScope.WEEKLY),
                entityId = profile?.Id,
            }),
        };
    }

    /// <summary>
    /// If the data is null, the caller gets a RanksGraphData whose ranks and scores are all 0.
    /// </summary>
    protected override RanksGraphData GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<UserRanksDataWrapper>(GetJsonFromBinary(response))?.Data ?? new RanksGraphData();

    private sealed record UserRanksDataWrapper(RanksGraphData? Data);
}
