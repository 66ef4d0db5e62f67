/*
 * Fetches a single creation by its id, with its privacy status and details.
 */
namespace Zephra.Creations;

public sealed class GetUGCByIdEdgeRequest : UgcEdgeRequest<UGCItemGraphData>
{
    private const string Query = "query GetUgcById($ugcId: String!, $gameId: String!) {ugc(input:{ugcId: $ugcId}) {" + Basics + "privacyStatus @addition " + Details + "}}";

    /// <summary>
    /// The query requires ugcId, so null is sent as empty text.
    /// </summary>
    public GetUGCByIdEdgeRequest(string? ugcId)
        : base("ugc") => SetQuery(Query, new { gameId = GameId, ugcId = ugcId ?? "" });
}
