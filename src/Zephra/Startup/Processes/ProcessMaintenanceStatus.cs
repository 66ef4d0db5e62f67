/*
 * Asks for the maintenance status and stores it in AppManager, where ProcessZephraFinalization
 * reads it to decide whether the start stops.
 */
namespace Zephra.Startup;

public sealed class ProcessMaintenanceStatus() : SetupProcess("Processing Maintenance Status")
{
    public override bool ShouldShowFallbackMessage() => false;

    protected override async Task Run()
    {
        // These values stay if the request throws, so the game then counts as open. A null answer
        // does not throw: GetStatus turns it into maintenance.
        var (isUnderMaintenance, text) = (false, (string?)CheckMaintenanceStatusStep.DefaultText);
        try
        {
            (isUnderMaintenance, text) = await CheckMaintenanceStatusStep.GetStatus(CancellationToken.None);
        }
        catch (Exception e)
        {
            Report.Exception(e, "It is not known whether the game is closed for maintenance");
        }

        Managers.AppManager.SetUnderMaintenance(isUnderMaintenance, text);
    }
}
