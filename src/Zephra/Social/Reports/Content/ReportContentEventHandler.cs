/*
 * Opens the report view for a creation without making the sender of the event wait; the model gets
 * the author, id and type once the view has loaded.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportContentEventHandler(IViewManager viewManager) : OpenViewEventHandler<ReportContentEvent>(viewManager)
{
    public override void Execute(ReportContentEvent eventItem) => Open(eventItem).Detach("A creation could not be reported");

    private async Task Open(ReportContentEvent e)
    {
        if (await ViewManager.OpenExclusiveTemplateAsync<ReportContentView>("zep_report_content", "Front", CancellationToken.None) is { } view)
            view.ViewModel = ViewModelFactory.Create<ReportContentViewModel>().WithContext(e.Profile, e.ContentId, e.ContentType);
    }
}
