namespace Vyx2.Creations;

/// <summary>Shows a live page in a preview: its song plays and its links can be clicked.</summary>
public sealed class ArtBookPreviewRenderer : PagePreviewRenderer
{
    protected override string Template => "templates/ArtbookViewer";

    protected override Task Begin(ArtBookViewer viewer)
    {
        viewer.Play();
        return Task.CompletedTask;
    }
}
