/*
 * Passes the inherited Play to SwitchProp as a callback for the prop that the action names,
 * instead of calling it directly.
 */
namespace Vyx2.Rooms;

public sealed class PlayAnimationOnADifferentPropHandler : PropAnimationActionHandler<PlayAnimationOnADifferentPropAction>
{
    protected override int AnimatedPropId => action.PropId;

    protected override void Play() => roomViewer.SwitchProp(AnimatedPropId, base.Play);
}
