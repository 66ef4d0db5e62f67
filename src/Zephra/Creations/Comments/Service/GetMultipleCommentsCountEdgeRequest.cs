/*
 * Asks for the comment counts of several threads of one entity type in a single query, or gives
 * null if the answer has no counts.
 */
using Zephra.Net;

namespace Zephra.Creations;

public sealed class GetMultipleCommentsCountEdgeRequest : CommentsEdgeRequest<ThreadCount[]>
{
    private const string Query =
        "query GetMultipleCommentsCount($entityType: EntityType!, $threadIds: [ID!]!) " +
        "{counts(entityType:$entityType, threadIds:$threadIds) {count entityType threadId }}";

    public GetMultipleCommentsCountEdgeRequest(CommentEntityType entityType, string[] threadIds) =>
        SetQuery(Query, new { entityType = entityType.ToString(), threadIds });

    /// <summary>
    /// Match the entries to threads by their Id, which is read from threadId, and not by their
    /// position in the array.
    /// </summary>
    protected override ThreadCount[]? GetSuccessValue(HttpResponseData response) => GraphAnswer.Read<ThreadCount[]>(GetJsonFromBinary(response), "data.counts");
}
