namespace Vyx2.Creations;

public sealed class VisibilityTrack(VisibilityTrackModel model) : StaticTrack<VisibilityTrackModel>(model)
{
    public bool Visible => GetTypedModel().Value;

    /// <summary>Whether the track belongs to music; it then determines whether the music plays.</summary>
    public bool IsOfMusic => Element is MusicElement;

    public override void GoToStart() => Element?.Active = Visible;
}
