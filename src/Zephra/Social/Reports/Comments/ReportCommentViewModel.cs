/*
 * Adds the comment and the wishes to delete it to the shared state of a report. WithContext must
 * run before the report is submitted, since the ids are read from the comment only then. The base
 * class decides when to submit and calls the overrides here.
 */
using Zephra.Analytics;
using Zephra.Creations;
using static Zephra.Analytics.QuillfenPathConstants;

namespace Zephra.Social;

public sealed class ReportCommentViewModel(IReportController reportController, IAnalyticsPathManager pathManager)
    : ReportViewModel(reportController, pathManager)
{
    public UserComment? Comment { get; private set; }

    public bool Deletable { get; set => SetField(ref field, value); }

    public bool WantToDelete { get; set => SetField(ref field, value); }

    public bool WantToDeleteAll { get; set => SetField(ref field, value); }

    protected override string Path => PATH_REPORT_CONTENT;

    public ReportCommentViewModel WithContext(UserComment comment, bool deletable)
    {
        (Comment, Deletable) = (comment, deletable);
        // This picks the base overload, which returns the base type, so the method returns this
        // itself.
        WithContext(comment.CommentOwnerProfile);
        return this;
    }

    protected override void SubmitReport() => ReportController.ReportComment(WithChoices(new ReportCommentData
    {
        CommentId = Comment!.CommentId,
        ThreadId = Comment.ThreadId,
        EntityType = Comment.EntityType,
        DeleteComment = WantToDelete,
        DeleteAllComments = WantToDeleteAll,
    }));

    protected override void TrackReportSelection()
    {
        // The general choices are tracked first, then the removals, which only comments have.
        base.TrackReportSelection();
        if (WantToDelete)
            Track(STEP_REPORT_WANT_TO_DELETE_COMMENT);
        if (WantToDeleteAll)
            Track(STEP_REPORT_WANT_TO_DELETE_ALL_COMMENTS);
    }
}
