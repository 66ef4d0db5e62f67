/*
 * Fetches one page of a thread's comments, with their authors' profiles and reactions. The
 * constructor fills in the game and the signed-in player itself, so callers pass only the thread,
 * the kind of entity and the paging values. The answer carries a cursor, which a later request
 * takes to go on from there.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Creations;

public sealed class GetCommentsEdgeRequest : CommentsEdgeRequest<CommentsGraphData>
{
    private const string Query =
        "query GetComments($gameId: String!, $threadId: ID!, $entityType: EntityType!, $profileId: ID!, $pageSize: Int, $cursor: String) " +
        "{comments(threadId: $threadId, entityType: $entityType, pageSize: $pageSize, cursor: $cursor) {comments {commentId author text created deleted " +
        "profile {id name membership {lastTierExpiry lastTierSecondsLeft }avatar(preferredGameId: $gameId) {face full gameId }}" +
        "reactions(profileId: $profileId) {reactionTypeId reacted count }}cursor areRead @addition areReadLater @addition }}";

    /// <summary>
    /// The query declares gameId and profileId as required, so a missing value is sent as empty
    /// text and not as null.
    /// </summary>
    public GetCommentsEdgeRequest(string threadId, CommentEntityType entityType, int pageSize, string? cursor) => SetQuery(Query, new
    {
        gameId = GameConfig.Instance.EnvironmentConfig.GameId ?? "",
        threadId,
        entityType = entityType.ToString(),
        profileId = DataModels.Get<UserSession>().Profile?.Id ?? "",
        pageSize,
        cursor = cursor ?? "",
    });

    protected override CommentsGraphData? GetSuccessValue(HttpResponseData response) =>
        GraphAnswer.Read<CommentsGraphData>(GetJsonFromBinary(response), "data.comments");
}
