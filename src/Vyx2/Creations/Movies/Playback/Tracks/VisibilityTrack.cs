namespace Vyx2.Creations;

public sealed class VisibilityTrack(VisibilityTrackModel model) : StaticTrack<VisibilityTrackModel>(model)
{
    public bool Visible => GetTypedModel().Value;

    public override void GoToStart() => Element?.Active = Visible;
}
