/*
 * Tests that ResourceLoader retries an asset after a failed load, shares one loaded asset between
 * callers and gives it up when its scene object is destroyed.
 */
using Zephra.UI;

namespace Zephra.Tests.UI;

public sealed class ResourceLoaderTests : IDisposable
{
    private readonly Runtime runtime = new();
    private readonly AssetsInMemory assets = AssetsInMemory.Install();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void An_asset_is_loaded_once_and_again_only_after_a_failure()
    {
        var loader = new SceneObject("view").AddComponent<ResourceLoader>();
        Assert.Null(Script.Finish(loader.Load<TextAsset>("rules")));
        Assert.Empty(assets.InUse);

        assets.Assets["rules"] = new TextAsset("Be kind.", "rules");
        assets.IsSlow = true;
        // Both loads start before Deliver, so the second request arrives while the first is
        // pending; both must yield the same object and one entry in InUse.
        var (first, second) = (loader.Load<TextAsset>("rules"), loader.Load<TextAsset>("rules"));
        assets.Deliver();

        Assert.Equal("Be kind.", Script.Finish(first)!.Text);
        Assert.Same(Script.Finish(first), Script.Finish(second));
        Assert.Equal(["rules"], assets.InUse);
        loader.SceneObject.Destroy();
        Script.RunFrames();
        Assert.Empty(assets.InUse);
    }
}
