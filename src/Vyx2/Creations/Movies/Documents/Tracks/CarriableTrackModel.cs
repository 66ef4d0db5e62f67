namespace Vyx2.Creations;

/// <summary>The item in an avatar's hand. The object is changed when the avatar uses the item, so each clip needs its own copy.</summary>
public sealed class CarriableTrackModel : StaticTrackModel<AvatarCarriableModel?>
{
    public override TrackModel CreateNext() => new CarriableTrackModel { Value = (AvatarCarriableModel?)Value?.Clone() };

    public override void ShowStartIn(UGCElementModel element) => (element as AvatarElementModel)?.Carriable = Value;
}
