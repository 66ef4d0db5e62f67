/*
 * Holds the state of a profile report and hands it to the controller, with the explanation added
 * before WithChoices completes the data.
 */
using Zephra.Analytics;
using static Zephra.Analytics.QuillfenPathConstants;

namespace Zephra.Social;

public sealed class ReportProfileViewModel(IReportController reportController, IAnalyticsPathManager pathManager)
    : ReportViewModel(reportController, pathManager)
{
    protected override string Path => PATH_REPORT_PROFILE;

    /// <summary>
    /// Narrows the return type for chained calls; the cast holds only while the base method returns
    /// a ReportProfileViewModel.
    /// </summary>
    public new ReportProfileViewModel WithContext(IProfile profile) => (ReportProfileViewModel)base.WithContext(profile);

    protected override void SubmitReport() => ReportController.ReportProfile(WithChoices(new ReportProfileData { Explanation = Explanation }));
}
