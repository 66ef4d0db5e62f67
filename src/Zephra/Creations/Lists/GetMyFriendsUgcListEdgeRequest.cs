/*
 * Asks for one page of the creations that the signed-in player's friends made for this game. The
 * name given to the base class is the query's result field, so change the two together.
 */
namespace Zephra.Creations;

public sealed class GetMyFriendsUgcListEdgeRequest : UgcEdgeRequest<EntriesUGCGraphData>
{
    private const string Query =
        "query GetMyFriendsUGCs($profileId: String!, $gameId: String!, $contentType: String, $page: String, $pageSize: Int) " +
        "{recentUgcsByFriends(input:{profileId: $profileId, gameId: $gameId, contentType: $contentType, page: $page, pageSize: $pageSize}) " + Page + "}";

    /// <summary>
    /// A null type or page is sent as empty text.
    /// </summary>
    public GetMyFriendsUgcListEdgeRequest(string? ugcType, string? nextPage, int pageSize)
        : base("recentUgcsByFriends") =>
        SetQuery(Query, new { profileId = MyProfileId, gameId = GameId, contentType = ugcType ?? "", page = nextPage ?? "", pageSize });
}
