using Zephra.Assets;

namespace Zephra.Startup;

public sealed class ProcessPrepareCoreAssets() : SetupProcess(nameof(ProcessPrepareCoreAssets))
{
    private AssetLoaderGroup? assets;

    protected override Task Run()
    {
        assets = PrepareCoreAssetsStep.StartLoading();
        return PrepareCoreAssetsStep.Finish(assets, CancellationToken.None);
    }

    /// <summary>The assets live as long as the queue.</summary>
    protected override void OnDispose() => assets?.Clear();
}
