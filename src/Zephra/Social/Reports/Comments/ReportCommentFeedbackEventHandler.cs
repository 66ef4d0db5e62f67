/*
 * Shows the outcome of a comment report through ContentFeedback, in the same view as for a
 * reported creation.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportCommentFeedbackEventHandler(IViewManager viewManager) : OpenViewEventHandler<ReportCommentFeedbackEvent>(viewManager)
{
    public override void Execute(ReportCommentFeedbackEvent eventItem) =>
        ContentFeedback.Show(ViewManager, eventItem).Detach("The player was not told what his report has brought about");
}
