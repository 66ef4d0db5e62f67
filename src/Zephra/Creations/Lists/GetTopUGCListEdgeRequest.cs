/*
 * Asks for one page of this game's top creations within a time scope, in the player's culture.
 * Paging differs from the lists of recent creations, because the first page has to be named.
 */
using Zephra.Social;

namespace Zephra.Creations;

public sealed class GetTopUGCListEdgeRequest : UgcEdgeRequest<EntriesUGCGraphData>
{
    private const string FirstPage = "1";

    private const string Query =
        "query GetTopUGCs($timeScope: TimeScope!, $gameId: String!, $culture: String!, $contentType: String!, $page: String, $pageSize: Int) " +
        "{topUgcs(input:{gameId: $gameId, culture: $culture, contentType: $contentType, timeScope: $timeScope, page: $page, pageSize: $pageSize}) " + Page + "}";

    public GetTopUGCListEdgeRequest(TimeScope timeScope, string? ugcType, string? nextPage, int pageSize)
        : base("topUgcs")
    {
        // Null and empty text both ask for page "1"; any other value is sent unchanged.
        var page = string.IsNullOrEmpty(nextPage) ? FirstPage : nextPage;
        SetQuery(Query, new { timeScope = timeScope.ToString(), gameId = GameId, culture = MyCulture, contentType = ugcType ?? "", page, pageSize });
    }
}
