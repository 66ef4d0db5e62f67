namespace Vyx2.Creations;

public sealed class UGCPreviewRendererFactory
{
    /// <summary>Pages and movies play; of everything else the picture is shown that was saved with it.</summary>
    public IUGCPreviewRenderer GetRenderer(string? type) => type switch
    {
        UGCTypeStrings.ArtBooks => new ArtBookPreviewRenderer(),
        UGCTypeStrings.Movies => new MoviePreviewRenderer(),
        _ => new AssetImagePreviewRenderer(),
    };
}
