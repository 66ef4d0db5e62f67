namespace Zephra.Startup;

/// <summary>Lets crash reports say where the player was.</summary>
public sealed class SetupDebugStep() : BootstrapStepBase(nameof(SetupDebugStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        MetadataHandler.Instance.Init();
        return Task.CompletedTask;
    }
}
