/*
 * Keeps the results that the feedback view binds to. A derived model calls Fill with the response,
 * and the setters announce the changes to the view.
 */
using Zephra.Analytics;
using Zephra.UI;
using static Zephra.Analytics.QuillfenPathConstants;

namespace Zephra.Social;

/// <summary>The actions that were carried out after a report.</summary>
public abstract class ReportFeedbackViewModel(string path, IReportController reportController, IAnalyticsPathManager pathManager) : ViewModel
{
    public IReportController ReportController { get; } = reportController;

    public IAnalyticsPathManager PathManager { get; } = pathManager;

    public string ProfileName { get; private set => SetField(ref field, value); } = "";

    public bool ReportSuccess { get; private set => SetField(ref field, value); }

    public bool BlockSuccess { get; private set => SetField(ref field, value); }

    public bool UnfriendSuccess { get; private set => SetField(ref field, value); }

    public void OpenHelpCenter()
    {
        // The path comes from the derived class, so the visit counts for the right kind of report.
        PathManager.TraversePath(path, STEP_REPORT_HELP_CENTER, CLIENT_SOURCE_ZEPHRA);
        ReportController.OpenHelpCenter();
    }

    /// <summary>
    /// Whether the report succeeded is passed separately, since each kind of report has its own
    /// flag in the response. Without a profile the name is empty.
    /// </summary>
    protected void Fill(IProfile? profile, bool isReported, IReportResponse response)
    {
        ProfileName = profile?.Name ?? "";
        ReportSuccess = isReported;
        BlockSuccess = response.BlockProfileSuccess;
        UnfriendSuccess = response.UnfriendProfileSuccess;
    }
}
