/*
 * Adds the comment's identity and the two wishes for deletion to a report.
 */
namespace Zephra.Social;

public sealed record ReportCommentDTO : ReportDTO
{
    public string? Culture { get; init; }

    public string? TargetCommentId { get; init; }

    public string? TargetThreadId { get; init; }

    public string? CommentEntityType { get; init; }

    public bool WantsToDeleteComment { get; init; }

    public bool WantsToDeleteAllComments { get; init; }

    /// <summary>
    /// A deletion alone is enough to send the request, even if the player neither reports, blocks
    /// nor unfriends.
    /// </summary>
    public override bool ShouldSubmit() => base.ShouldSubmit() || WantsToDeleteComment || WantsToDeleteAllComments;
}
