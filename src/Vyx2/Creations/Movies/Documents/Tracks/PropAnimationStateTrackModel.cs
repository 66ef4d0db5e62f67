namespace Vyx2.Creations;

/// <summary>The animation of a prop. The next clip does not take this over.</summary>
public sealed class PropAnimationStateTrackModel : StaticTrackModel<string?>
{
    public PropAnimationStateTrackModel() => Value = "idle";

    public override TrackModel CreateNext() => new PropAnimationStateTrackModel();

    public override void ShowStartIn(UGCElementModel element) => (element as PropAs2DElementModel)?.AnimationState = Value;
}
