/*
 * Loops the idle animation from a random time until another state is set, then ends at once
 * because no closing animation follows.
 */
namespace Vyx2.Avatars;

public sealed class StateIdle : StateBase
{
    public override void OnTransitionIn()
    {
        CurrentPhase = StatePhase.Update;
        Avatar.PlayAnimation(SkeletalAvatarConstants.AnimationIdle, loop: true, useRandomStartTime: true, useRandomTimeScale: true);
    }

    public override void OnTransitionOut() => StateEnded();
}
