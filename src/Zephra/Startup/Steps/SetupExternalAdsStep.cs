/*
 * Runs the ads manager's synchronous initialization as one start step, and wraps whatever it
 * throws in an InvalidOperationException that keeps the cause as its inner exception.
 */
namespace Zephra.Startup;

/// <summary>Starts the external marketing services that this device has.</summary>
public sealed class SetupExternalAdsStep() : BootstrapStepBase(nameof(SetupExternalAdsStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        try
        {
            Managers.ExternalAdsManager.Initialize();
            return Task.CompletedTask;
        }
        catch (Exception e)
        {
            throw new InvalidOperationException("Something went wrong initializing external ads", e);
        }
    }
}
