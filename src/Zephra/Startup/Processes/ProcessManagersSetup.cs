/*
 * Sets up the asset manager first and the other managers after it.
 */
using Zephra.Assets;

namespace Zephra.Startup;

public sealed class ProcessManagersSetup() : SetupProcess(nameof(ProcessManagersSetup))
{
    protected override async Task Run()
    {
        Managers.AssetManager = AssetManagerFactory.CreateDefault();
        // Awaited before the other managers are initialised, so a failure here ends the process
        // before any of the calls below.
        await Managers.AssetManager.InitializeAsync(GameConfig.Instance.AssetManager!, CancellationToken.None);
        Managers.Initialize();
        await Managers.ParticlesManager.InitializeAsync();
        SetupManagersStep.CreateManagers();
    }
}
