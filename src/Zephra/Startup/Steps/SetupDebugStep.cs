namespace Zephra.Startup;

/// <summary>Lets crash reports contain the player's place in the game.</summary>
public sealed class SetupDebugStep() : BootstrapStepBase(nameof(SetupDebugStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        MetadataHandler.Instance.Init();
        return Task.CompletedTask;
    }
}
