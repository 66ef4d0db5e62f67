/*
 * Carries the ids of a reported comment and the removals that the player wants, and converts
 * itself to the matching DTO.
 */
using Zephra.Creations;

namespace Zephra.Social;

public sealed record ReportCommentData : ReportData
{
    public string? CommentId { get; init; }

    public string? ThreadId { get; init; }

    public CommentEntityType EntityType { get; init; }

    public bool DeleteComment { get; init; }

    public bool DeleteAllComments { get; init; }

    /// <summary>
    /// Only what is particular to comments is filled in here before Complete gets the DTO. The
    /// entity type goes out as text.
    /// </summary>
    public static implicit operator ReportCommentDTO(ReportCommentData data) => data.Complete(new ReportCommentDTO
    {
        TargetCommentId = data.CommentId,
        TargetThreadId = data.ThreadId,
        CommentEntityType = data.EntityType.ToString(),
        Culture = data.Culture,
        WantsToDeleteComment = data.DeleteComment,
        WantsToDeleteAllComments = data.DeleteAllComments,
    });
}
