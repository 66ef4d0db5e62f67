namespace Vyx2.Creations;

public sealed class UGCPreviewRendererFactory
{
    /// <summary>Creates the renderer for a kind of creation. For an unknown kind it shows the saved picture.</summary>
    public IUGCPreviewRenderer GetRenderer(string? type) => CreationKinds.Find(type)?.Studio?.CreateRenderer() ?? new AssetImagePreviewRenderer();
}
