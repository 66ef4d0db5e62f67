/*
 * Initializes Managers and awaits the particles manager, then creates the remaining managers
 * synchronously, unless the start was cancelled meanwhile.
 */
using Zephra.Assets;
using Zephra.Shops;

namespace Zephra.Startup;

public sealed class SetupManagersStep() : BootstrapStepBase(nameof(SetupManagersStep))
{
    protected override async Task RunInternal(CancellationToken token)
    {
        Managers.Initialize();
        await Managers.ParticlesManager.InitializeAsync();
        token.ThrowIfCancellationRequested();
        CreateManagers();
    }

    internal static void CreateManagers()
    {
        Managers.ShopConfigManager.Initialize();
        // Audio and game state are each assigned to Managers only after their Initialize has
        // returned.
        var audio = new AudioManager();
        audio.Initialize(Managers.AssetManager);
        Managers.AudioManager = audio;
        var gameState = new GameStateManager();
        gameState.Initialize();
        Managers.GameStateManager = gameState;
    }
}
