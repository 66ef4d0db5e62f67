/*
 * Plays the stored animation of a prop when the clip begins.
 */
namespace Vyx2.Creations;

public sealed class PropAnimationStateTrack(PropAnimationStateTrackModel model) : StaticTrack<PropAnimationStateTrackModel>(model)
{
    public override void GoToStart() => (Element as PropAs2DElement)?.PlayAnimation(GetTypedModel().Value);
}
