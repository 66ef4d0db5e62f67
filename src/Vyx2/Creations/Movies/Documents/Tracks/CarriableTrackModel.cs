namespace Vyx2.Creations;

/// <summary>What an avatar carries. It uses the thing by changing this very object, so each clip has its own.</summary>
public sealed class CarriableTrackModel : StaticTrackModel<AvatarCarriableModel?>
{
    public override TrackModel CreateNext() => new CarriableTrackModel { Value = (AvatarCarriableModel?)Value?.Clone() };

    public override void ShowStartIn(UGCElementModel element) => (element as AvatarElementModel)?.Carriable = Value;
}
