/*
 * Asks for one page of this game's recent creations in the player's culture, optionally of one
 * type.
 */
namespace Zephra.Creations;

public sealed class GetRecentUGCListEdgeRequest : UgcEdgeRequest<EntriesUGCGraphData>
{
    private const string Query =
        "query GetRecentUGCs($gameId: String!, $culture: String!, $contentType: String!, $page: String, $pageSize: Int) " +
        "{recentUgcs(input: {gameId: $gameId, culture: $culture, contentType: $contentType, page: $page, pageSize: $pageSize}) " + Page + "}";

    /// <summary>
    /// The query requires contentType, so a null type has to become empty text; a null page does
    /// too.
    /// </summary>
    public GetRecentUGCListEdgeRequest(string? ugcType, string? nextPage, int pageSize)
        : base("recentUgcs") =>
        SetQuery(Query, new { gameId = GameId, culture = MyCulture, contentType = ugcType ?? "", page = nextPage ?? "", pageSize });
}
