/*
 * Shows the player what his report about another player has brought about, in a layout of its own
 * rather than the one for content.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportProfileFeedbackEventHandler(IReportController reportController, IAnalyticsPathManager pathManager, IViewManager viewManager)
    : IEventHandler<ReportProfileFeedbackEvent>
{
    private const string LoadableId = "bdea8464-5973-4670-8598-2f2847ad92b5";

    public void Execute(ReportProfileFeedbackEvent e) => Open(e).Detach("The player was not told what his report has brought about");

    private async Task Open(ReportProfileFeedbackEvent e)
    {
        // The model is built here from the event's data and the injected services, once the view
        // has loaded.
        if (await viewManager.OpenLoadableAsync<ReportProfileFeedbackView>(LoadableId, "Front", CancellationToken.None) is { } view)
            view.ViewModel = new ReportProfileFeedbackViewModel(e.Profile, e.ResponseData, reportController, pathManager);
    }
}
