namespace Vyx2.Creations;

/// <summary>Lets the song of a page play and its links be clicked.</summary>
public sealed class ArtBookPreviewRenderer : PagePreviewRenderer
{
    protected override string Template => "templates/ArtbookViewer";

    protected override Task Begin(ArtBookViewer viewer)
    {
        viewer.Play();
        return Task.CompletedTask;
    }
}
