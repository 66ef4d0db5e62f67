using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Ends the song that a player listens to in the shop when he mutes the editor, or lets it sound again.</summary>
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
