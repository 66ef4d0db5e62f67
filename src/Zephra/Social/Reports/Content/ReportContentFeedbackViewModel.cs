/*
 * Holds the outcome of a report about a creation or a comment, including removed comments, and
 * tracks both kinds under the same path.
 */
using Zephra.Analytics;
using static Zephra.Analytics.QuillfenPathConstants;

namespace Zephra.Social;

public sealed class ReportContentFeedbackViewModel(IReportController reportController, IAnalyticsPathManager pathManager)
    : ReportFeedbackViewModel(PATH_REPORT_CONTENT, reportController, pathManager)
{
    public bool DeleteSuccess { get; private set => SetField(ref field, value); }

    public bool DeleteAllSuccess { get; private set => SetField(ref field, value); }

    public ReportContentFeedbackViewModel WithContext(IProfile? profile, IReportResponse response)
    {
        // The response has a flag for each kind of content; either one counts as reported.
        Fill(profile, response.ReportContentSuccess || response.ReportCommentSuccess, response);
        (DeleteSuccess, DeleteAllSuccess) = (response.DeletedCommentSuccess, response.DeletedAllCommentsSuccess);
        return this;
    }
}
