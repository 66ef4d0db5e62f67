/*
 * Runs the Init of MetadataHandler as a process, which fails if Init throws.
 */
namespace Zephra.Startup;

public sealed class ProcessDebugSetup() : SetupProcess(nameof(ProcessDebugSetup))
{
    protected override Task Run()
    {
        MetadataHandler.Instance.Init();
        return Task.CompletedTask;
    }
}
