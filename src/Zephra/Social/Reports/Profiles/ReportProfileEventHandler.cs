/*
 * Opens the report view for a player without making the sender of the event wait; the view gets
 * its model only if it was opened.
 */
using Zephra.UI;

namespace Zephra.Social;

public sealed class ReportProfileEventHandler(IViewManager viewManager) : OpenViewEventHandler<ReportProfileEvent>(viewManager)
{
    public override void Execute(ReportProfileEvent eventItem) => Open(eventItem).Detach("A player could not be reported");

    private async Task Open(ReportProfileEvent e)
    {
        if (await ViewManager.OpenExclusiveTemplateAsync<ReportProfileView>("zep_report_profile", "Front", CancellationToken.None) is { } view)
            view.ViewModel = ViewModelFactory.Create<ReportProfileViewModel>().WithContext(e.Profile);
    }
}
