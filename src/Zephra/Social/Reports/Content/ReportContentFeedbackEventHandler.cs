/*
 * Shows the outcome of a creation report through ContentFeedback, in the same view as for a
 * reported comment.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportContentFeedbackEventHandler(IViewManager viewManager) : OpenViewEventHandler<ReportContentFeedbackEvent>(viewManager)
{
    public override void Execute(ReportContentFeedbackEvent eventItem) =>
        ContentFeedback.Show(ViewManager, eventItem).Detach("The player was not told what his report has brought about");
}
