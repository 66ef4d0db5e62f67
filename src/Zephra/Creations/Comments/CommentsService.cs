using Zephra.Net;

namespace Zephra.Creations;

/// <summary>The client of the service that keeps what players write below creations and news. A thread is named by what it is about.</summary>
public sealed class CommentsService : ServiceBase
{
    public Task<SentComment?> SendComment(CommentEntityType entityType, string threadId, string text, string authorId, CancellationToken ct) =>
        new SendCommentEdgeRequest(entityType, threadId, text, authorId).TrySend(ct);

    /// <summary>False where the service refused, or did not answer.</summary>
    public Task<bool> DeleteComment(string commentId, CancellationToken ct) => new DeleteCommentEdgeRequest(commentId).TrySend(ct);

    /// <summary>One page, newest first; null where it could not be had.</summary>
    /// <param name="cursor">Of the page before; null for the first.</param>
    public Task<CommentsGraphData?> GetComments(CommentEntityType entityType, string threadId, int pageSize, string? cursor, CancellationToken ct) =>
        new GetCommentsEdgeRequest(threadId, entityType, pageSize, cursor).TrySend(ct);

    /// <summary>Null where it could not be had.</summary>
    public Task<int?> GetCommentsCount(CommentEntityType entityType, string threadId, CancellationToken ct) =>
        new GetCommentsCountEdgeRequest(entityType, threadId).TrySend(ct);

    /// <summary>Null where they could not be had, or nothing was asked for.</summary>
    public async Task<ThreadCount[]?> GetMultipleCommentsCount(CommentEntityType entityType, string[]? threadIds, CancellationToken ct) =>
        threadIds is { Length: > 0 } ? await new GetMultipleCommentsCountEdgeRequest(entityType, threadIds).TrySend(ct) : null;
}
