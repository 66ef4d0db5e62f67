/*
 * Fetches the maintenance flag with its text and stores both in AppManager. GetStatus makes the
 * request and also serves ProcessMaintenanceStatus. RunInternal only records the result and does
 * not stop the start itself.
 */
using Zephra.Net;

namespace Zephra.Startup;

/// <summary>Asks whether the backend is under maintenance, and why. No answer counts as maintenance.</summary>
public sealed class CheckMaintenanceStatusStep() : BootstrapStepBase(nameof(CheckMaintenanceStatusStep))
{
    private const string MaintenanceModeKey = "maintenanceMode";
    private const string MaintenanceTextKey = "maintenanceText";
    internal const string DefaultText = "ZEP_MAINTAINENCE_BODY2";

    protected override async Task RunInternal(CancellationToken token)
    {
        try
        {
            var (isUnderMaintenance, text) = await GetStatus(token);
            Managers.AppManager.SetUnderMaintenance(isUnderMaintenance, text);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // After a failure AppManager keeps the values it had, and the step still ends
            // normally. A cancellation is not caught and does end it.
            Report.Exception(e, "[CheckMaintenanceStatusStep] Checking under maintenance status failed");
        }
    }

    internal static async Task<(bool IsUnderMaintenance, string? Text)> GetStatus(CancellationToken token)
    {
        if (await Services.GameConfigurationService.GetGameMaintenenceStatusRequest().TrySend(token) is not { } answer)
            return (true, DefaultText);

        // If ReadObject gives null, the empty object stands in, so the result is no maintenance
        // with DefaultText. An object with only maintenanceMode set to true gives maintenance with
        // DefaultText.
        var status = JsonText.ReadObject(((HttpResponseDataText)answer).Text) ?? [];
        var mode = status.GetValueOrDefault(MaintenanceModeKey, false);
        return ((bool)mode!, (string?)status.GetValueOrDefault(MaintenanceTextKey, DefaultText));
    }
}
