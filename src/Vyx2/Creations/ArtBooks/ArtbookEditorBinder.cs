using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Stops the song that is being previewed in the shop when the player clicks the editor's mute button.</summary>
public sealed class ArtbookEditorBinder : ZephraBehaviour
{
    public ArtBookEditorUI ArtbookEditorUI { get; set; } = null!;

    public SoundPreviewer SoundPreviewer { get; set; } = null!;

    protected override void OnAwake()
    {
        base.OnAwake();
        ArtbookEditorUI.OnMuteButtonClicked += SoundPreviewer.Stop;
    }

    protected override void OnDestroyed()
    {
        ArtbookEditorUI.OnMuteButtonClicked -= SoundPreviewer.Stop;
        base.OnDestroyed();
    }
}
