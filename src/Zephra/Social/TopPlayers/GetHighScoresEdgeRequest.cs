/*
 * Asks the high-score service for one page of top players through GraphQL. The constructor puts
 * the fixed query and its serialised variables together, and GetSuccessValue turns the answer into
 * HighScoresGraphData. HighScoresService creates a new request for each call, so the culture comes
 * from the session of that moment.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Social;

public sealed class GetHighScoresEdgeRequest : ServiceEdgeRequest<HighScoresGraphData>
{
    /// <summary>
    /// The names after $ must match the properties of the anonymous object below, and the selected
    /// fields must match the JsonProperty names of the graph data classes.
    /// </summary>
    private const string Query =
        "query GetHighScores($gameId: String!, $culture: String!, $contentType: String!, $timeScope: TimeScope!, $pageSize: Int, $pageIndex: Int) " +
        "{ topUsers(input: {gameId: $gameId, culture: $culture, contentType: $contentType, timeScope: $timeScope, pageSize: $pageSize, pageIndex: $pageIndex}) " +
        "{ entityId rank score progressionLevel profile { id name membership { lastTierExpiry } avatar(preferredGameId: $gameId) { face full gameId } } } }";

    /// <summary>
    /// The scope is sent as its enum name, so TimeScope.WEEKLY goes out as "WEEKLY" and renaming a
    /// member changes the request.
    /// </summary>
    public GetHighScoresEdgeRequest(TimeScope timeScope, int pageSize, int pageIndex, string content)
        : base(DataModels.Get<DiscoveryDataModel>().GetEdgeHighScores() + "/graphql", needsAuthorization: true) =>
        GraphQLQuery = new GraphQLQuery
        {
            Query = Query,
            Variables = JsonConvert.SerializeObject(new
            {
                gameId = GameConfig.Instance.EnvironmentConfig.GameId,
                culture = DataModels.Get<UserSession>().Profile?.Culture,
                contentType = content,
                timeScope = timeScope.ToString(),
                pageSize,
                pageIndex,
            }),
        };

    /// <summary>
    /// An answer without data gives an empty page rather than null; malformed JSON still throws.
    /// </summary>
    protected override HighScoresGraphData GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<HighScoresDataWrapper>(GetJsonFromBinary(response))?.Data ?? new HighScoresGraphData();

    private sealed record HighScoresDataWrapper(HighScoresGraphData? Data);
}
