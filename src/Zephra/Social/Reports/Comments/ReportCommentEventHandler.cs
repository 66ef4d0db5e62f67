/*
 * Opens the report view for a comment without making the sender of the event wait; the view gets
 * its model once it has loaded, and none if nothing opened.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportCommentEventHandler(IViewManager viewManager) : OpenViewEventHandler<ReportCommentEvent>(viewManager)
{
    public override void Execute(ReportCommentEvent eventItem) => Open(eventItem).Detach("A comment could not be reported");

    private async Task Open(ReportCommentEvent e)
    {
        if (await ViewManager.OpenExclusiveTemplateAsync<ReportCommentView>("zep_report_comment", "Front", CancellationToken.None) is { } view)
            view.ViewModel = ViewModelFactory.Create<ReportCommentViewModel>().WithContext(e.Comment, e.Deletable);
    }
}
