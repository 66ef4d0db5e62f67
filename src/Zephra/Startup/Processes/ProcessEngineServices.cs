using Zephra.Net;

namespace Zephra.Startup;

public sealed class ProcessEngineServices() : SetupProcess("Processing Engine Services")
{
    /// <summary>Only reports a failure, because the built-in settings are enough to play.</summary>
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
