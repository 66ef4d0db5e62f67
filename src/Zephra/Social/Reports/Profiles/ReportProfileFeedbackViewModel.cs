/*
 * Feeds the shared feedback model with the reported profile, the flag that tells whether the
 * profile report itself succeeded, and the whole response.
 */
using Zephra.Analytics;
using static Zephra.Analytics.QuillfenPathConstants;

namespace Zephra.Social;

public sealed class ReportProfileFeedbackViewModel : ReportFeedbackViewModel
{
    public ReportProfileFeedbackViewModel(IProfile? profile, IReportResponse response, IReportController reportController, IAnalyticsPathManager pathManager)
        : base(PATH_REPORT_PROFILE, reportController, pathManager) => Fill(profile, response.ReportProfileSuccess, response);
}
