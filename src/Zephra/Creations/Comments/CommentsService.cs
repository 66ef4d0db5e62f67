using Zephra.Net;

namespace Zephra.Creations;

/// <summary>
/// The client of the service that keeps comments on creations and news. The id of a thread is the id of what its comments are about.
/// </summary>
public sealed class CommentsService : ServiceBase
{
    public async Task<SentComment?> SendComment(CommentEntityType entityType, string threadId, string text, string authorId, CancellationToken ct)
    {
        var request = new SendCommentEdgeRequest(entityType, threadId, text, authorId);
        var sent = await request.TrySend(ct);
        return request.HasToBeLookedFor ? new SentComment(SentComment.Unanswered, null) : sent;
    }

    /// <summary>Gives false if the service refused or did not answer.</summary>
    public Task<bool> DeleteComment(string commentId, CancellationToken ct) => new DeleteCommentEdgeRequest(commentId).TrySend(ct);

    /// <summary>Gives one page of comments, newest first, or null if the request failed.</summary>
    /// <param name="cursor">The cursor from the page before; null for the first page.</param>
    public Task<CommentsGraphData?> GetComments(CommentEntityType entityType, string threadId, int pageSize, string? cursor, CancellationToken ct) =>
        new GetCommentsEdgeRequest(threadId, entityType, pageSize, cursor).TrySend(ct);

    /// <summary>Gives null if the request failed.</summary>
    public Task<int?> GetCommentsCount(CommentEntityType entityType, string threadId, CancellationToken ct) =>
        new GetCommentsCountEdgeRequest(entityType, threadId).TrySend(ct);

    /// <summary>Gives null if the request failed or no thread was named.</summary>
    public async Task<ThreadCount[]?> GetMultipleCommentsCount(CommentEntityType entityType, string[]? threadIds, CancellationToken ct) =>
        threadIds is { Length: > 0 } ? await new GetMultipleCommentsCountEdgeRequest(entityType, threadIds).TrySend(ct) : null;
}
