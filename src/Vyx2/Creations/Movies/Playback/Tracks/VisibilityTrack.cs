namespace Vyx2.Creations;

public sealed class VisibilityTrack(VisibilityTrackModel model) : StaticTrack<VisibilityTrackModel>(model)
{
    public bool Visible => GetTypedModel().Value;

    /// <summary>Whether it says if a song sounds.</summary>
    public bool IsOfMusic => Element is MusicElement;

    public override void GoToStart() => Element?.Active = Visible;
}
