/*
 * Runs the initialisation of SetupSceneTransitionsStep as a process, which ends with its task.
 */
namespace Zephra.Startup;

public sealed class ProcessSceneTransitionsSetup() : SetupProcess(nameof(ProcessSceneTransitionsSetup))
{
    protected override Task Run() => SetupSceneTransitionsStep.Initialize();
}
