using Vyx2.Rooms;

namespace Vyx2.Avatars;

/// <summary>Moves the legs; the room moves the avatar, and ends the state where it arrives.</summary>
/// <param name="startedCallback">Gets the avatar's id.</param>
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
