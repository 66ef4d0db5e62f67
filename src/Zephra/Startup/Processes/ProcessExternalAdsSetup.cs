namespace Zephra.Startup;

public sealed class ProcessExternalAdsSetup() : SetupProcess("Processing External Ads Managers")
{
    /// <summary>Only reports a failure, because the game can be played without marketing.</summary>
    protected override Task Run()
    {
        try
        {
            Managers.ExternalAdsManager.Initialize();
        }
        catch (Exception e)
        {
            Report.Exception(e, "Something went wrong initializing external ads");
            FailReason = $"Something went wrong initializing external ads: {e}";
        }

        return Task.CompletedTask;
    }
}
