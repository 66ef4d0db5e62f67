/*
 * Asks for one page of the creations that a given player made for this game, optionally of one
 * type.
 */
namespace Zephra.Creations;

public sealed class GetUserUGCListEdgeRequest : UgcEdgeRequest<EntriesUGCGraphData>
{
    private const string Query =
        "query GetUserUGCs($gameId: String!, $profileId: String!, $contentType: String, $page: String, $pageSize: Int) " +
        "{recentUgcsByProfile(input:{gameId: $gameId, profileId: $profileId, contentType: $contentType, page: $page, pageSize: $pageSize}) " + Page + "}";

    /// <summary>
    /// Null arguments are sent as empty text; a null profile id does not select the signed-in
    /// player here.
    /// </summary>
    public GetUserUGCListEdgeRequest(string? profileId, string? ugcType, string? nextPage, int pageSize)
        : base("recentUgcsByProfile") =>
        SetQuery(Query, new { gameId = GameId, profileId = profileId ?? "", contentType = ugcType ?? "", page = nextPage ?? "", pageSize });
}
