/*
 * Loads the core assets with the methods of PrepareCoreAssetsStep and keeps them until the process
 * is disposed.
 */
using Zephra.Assets;

namespace Zephra.Startup;

public sealed class ProcessPrepareCoreAssets() : SetupProcess(nameof(ProcessPrepareCoreAssets))
{
    private AssetLoaderGroup? assets;

    protected override Task Run()
    {
        // Stored before the waiting begins, so that OnDispose can clear the group even if Finish
        // fails.
        assets = PrepareCoreAssetsStep.StartLoading();
        return PrepareCoreAssetsStep.Finish(assets, CancellationToken.None);
    }

    /// <summary>Releases the assets together with the process queue.</summary>
    protected override void OnDispose() => assets?.Clear();
}
