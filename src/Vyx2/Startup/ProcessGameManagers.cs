/*
 * Does the work of SetupGameManagersStep as a SetupProcess, through the same shared method.
 */
using Zephra.Startup;

namespace Vyx2.Startup;

public sealed class ProcessGameManagers() : SetupProcess("Process Game Managers")
{
    protected override Task Run()
    {
        SetupGameManagersStep.InstallGlobalValues();
        return Task.CompletedTask;
    }
}
