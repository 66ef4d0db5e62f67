using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportProfileFeedbackViewModel(
    IProfile? profile, IReportResponse responseData, IReportController reportController, IAnalyticsPathManager pathManager) : ViewModel
{
    public IProfile? Profile { get; } = profile;

    public IReportResponse ResponseData { get; } = responseData;

    public IReportController ReportController { get; } = reportController;

    public IAnalyticsPathManager PathManager { get; } = pathManager;
}
