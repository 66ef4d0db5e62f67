/*
 * Asks for the number of comments in one thread with a GraphQL query; the result is null if the
 * answer holds no count object.
 */
using Zephra.Net;

namespace Zephra.Creations;

public sealed class GetCommentsCountEdgeRequest : CommentsEdgeRequest<int?>
{
    private const string Query =
        "query GetCommentsCount($entityType: EntityType!, $threadId: ID!) {count(entityType: $entityType, threadId: $threadId) {count }}";

    public GetCommentsCountEdgeRequest(CommentEntityType entityType, string threadId) => SetQuery(Query, new { entityType = entityType.ToString(), threadId });

    /// <summary>
    /// The number sits one level deeper than the path: {"data":{"count":{"count":5}}} gives 5.
    /// </summary>
    protected override int? GetSuccessValue(HttpResponseData response) => GraphAnswer.Read<ThreadCount>(GetJsonFromBinary(response), "data.count")?.Count;
}
