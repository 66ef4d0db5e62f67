/*
 * Stores the parameters of the launch link, which are an empty dictionary if the link is empty or
 * invalid.
 */
namespace Zephra.Startup;

public sealed class ProcessGetURLParameters() : SetupProcess(nameof(ProcessGetURLParameters))
{
    protected override Task Run()
    {
        Managers.AppManager.Parameters = ProcessGetUrlParametersStep.Read(App.Platform.LaunchUrl);
        return Task.CompletedTask;
    }
}
