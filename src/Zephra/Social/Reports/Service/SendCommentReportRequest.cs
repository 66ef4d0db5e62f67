/*
 * Builds the mutation for a comment: first the report, then a deletion, to which the base class
 * adds a block or unfriending.
 */
namespace Zephra.Social;

public sealed class SendCommentReportRequest(ReportCommentDTO report) : ReportRequest(report, Begin(report))
{
    private static ReportMutation Begin(ReportCommentDTO report)
    {
        var mutation = new ReportMutation("ReportComment");
        if (report.WantsToReport)
        {
            mutation.AddWithInput(
                "reportComment", new("gameId", report.GameId), new("commentId", report.TargetCommentId), new("threadId", report.TargetThreadId),
                new("entityType", report.CommentEntityType, "EntityType"), new("reason", report.ReportReason), new("culture", report.Culture));
        }

        // Deleting all comments includes this one, so at most one of the two fields is sent. If
        // deleteComment follows reportComment, both use $commentId, which ReportMutation declares
        // once.
        if (report.WantsToDeleteAllComments)
            mutation.AddWithInput("deleteAllComments", [new("profileIdToHaveCommentsDeleted", report.TargetProfileId)]);
        else if (report.WantsToDeleteComment)
            mutation.AddWithInput("deleteComment", [new("commentId", report.TargetCommentId)]);
        return mutation;
    }
}
