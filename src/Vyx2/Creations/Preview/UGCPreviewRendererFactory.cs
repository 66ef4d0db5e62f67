namespace Vyx2.Creations;

public sealed class UGCPreviewRendererFactory
{
    public IUGCPreviewRenderer GetRenderer(string? type) => new AssetImagePreviewRenderer();
}
