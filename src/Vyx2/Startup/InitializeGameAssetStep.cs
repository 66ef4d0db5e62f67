using Vyx2.Rooms;
using Zephra.Startup;

namespace Vyx2.Startup;

/// <summary>Prepares the popups that welcome a player in his first room.</summary>
public sealed class InitializeGameAssetStep() : BootstrapStepBase(nameof(InitializeGameAssetStep))
{
    protected override Task RunInternal(CancellationToken token)
    {
        InitialPopupsSetup.Initialize();
        return Task.CompletedTask;
    }
}
