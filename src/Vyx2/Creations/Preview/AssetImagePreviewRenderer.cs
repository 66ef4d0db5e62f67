/*
 * Loads a creation's saved preview picture through the asset manager. The loader is kept in a
 * field so that Dispose can release it; before a load has begun, Dispose does nothing.
 */
using Engine.Drawing;
using Zephra.Assets;
using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Shows the picture that was saved with a creation.</summary>
public sealed class AssetImagePreviewRenderer : IUGCPreviewRenderer
{
    private IAssetLoader<Texture>? loader;

    public async Task<Texture?> GetTexture(PGCDownloadingInfoBase info, CancellationToken token)
    {
        // Without a resource of the preview type, or without an id on it, the result is null.
        var picture = info.ResourceUris?.FirstOrDefault(resource => resource.Type == UGCViewer.PreviewIdentifier);
        if (picture?.Id is not { } id)
            return null;

        loader = Managers.AssetManager.LoadUgcSnapshot(id);
        return await loader.WaitAsync(token);
    }

    public void Dispose() => loader?.Dispose();
}
