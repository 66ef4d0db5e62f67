namespace Vyx2.Creations;

/// <summary>What a prop does. It does not go on in the next clip.</summary>
public sealed class PropAnimationStateTrackModel : StaticTrackModel<string?>
{
    public PropAnimationStateTrackModel() => Value = "idle";

    public override TrackModel CreateNext() => new PropAnimationStateTrackModel();

    public override void ShowStartIn(UGCElementModel element) => (element as PropAs2DElementModel)?.AnimationState = Value;
}
