namespace Vyx2.Creations;

public sealed class UGCPreviewRendererFactory
{
    /// <summary>Of what is unknown the picture is shown that was saved with it.</summary>
    public IUGCPreviewRenderer GetRenderer(string? type) => CreationKinds.Find(type)?.Studio?.CreateRenderer() ?? new AssetImagePreviewRenderer();
}
