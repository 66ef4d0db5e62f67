using Zephra.Net;

namespace Zephra.Startup;

public sealed class ProcessEngineServices() : SetupProcess("Processing Engine Services")
{
    /// <summary>The built-in settings do where the service cannot be had.</summary>
    protected override Task Run()
    {
        try
        {
            EngineServices.Instance.Initialize(GameConfig.Instance.EnvironmentConfig.EngineEnvironmentName ?? "");
        }
        catch (Exception e)
        {
            Report.Exception(e);
        }

        return Task.CompletedTask;
    }
}
