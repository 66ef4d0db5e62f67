/*
 * Plays the animation on the handler's own prop; the base class does the waiting.
 */
namespace Vyx2.Rooms;

public sealed class PlayPropAnimationHandler : PropAnimationActionHandler<PlayPropAnimationAction>
{
    protected override int AnimatedPropId => propId;
}
