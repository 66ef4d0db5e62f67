/*
 * Creates the controllers in a process queue through the same method as SetupControllersStep.
 */
namespace Zephra.Startup;

public sealed class ProcessControllers() : SetupProcess("Processing Controllers")
{
    protected override Task Run()
    {
        SetupControllersStep.CreateControllers();
        return Task.CompletedTask;
    }

    protected override void OnFailure(Exception e)
    {
        // The exception is reported here because FailReason gets only a fixed text without the
        // cause.
        Report.Exception(e);
        FailReason = SetupControllersStep.Failure;
    }
}
