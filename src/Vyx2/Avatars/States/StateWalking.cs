using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Plays the walking animation. The room moves the avatar, and ends this state when the avatar arrives.</summary>
/// <param name="startedCallback">Called with the avatar's id when the avatar starts to walk.</param>
/// <param name="finishedCallback">Called before the next state begins.</param>
public sealed class StateWalking(Action<int>? startedCallback, Action? finishedCallback) : StateBase
{
    public override void OnTransitionIn()
    {
        CurrentPhase = StatePhase.Update;
        startedCallback?.Invoke(StateMachineController!.AvatarId);
        Avatar.PlayAnimation(SkeletalAvatarConstants.AnimationWalk, loop: true);
        Avatar.SetAnimationSpeed(SkeletalAvatarConstants.AnimationWalk, AvatarMovementConfig.Instance.WalkAnimationSpeedScalar);
    }

    public override void OnTransitionOut()
    {
        finishedCallback?.Invoke();
        StateEnded();
    }
}
