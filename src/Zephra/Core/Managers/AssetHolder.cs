/*
 * Keeps loaders reachable through a list until Dispose, which disposes them in the order they were
 * added.
 */
using Zephra.Assets;

namespace Zephra.Core;

public sealed class AssetHolder : IAssetHolder
{
    private readonly List<IAssetLoader> cachedLoaders = [];
    private bool isDisposed;

    public void KeepAlive(IAssetLoader loader) => cachedLoaders.Add(loader);

    public void Dispose()
    {
        if (isDisposed)
            return;

        // Set before the loop, so that a repeated or nested call returns at once.
        isDisposed = true;
        foreach (var loader in cachedLoaders)
            loader.Dispose();
    }
}
