using Engine.Skeletons;
using Vyx2.Avatars;

namespace Vyx2.Rooms;

/// <summary>
/// Waits for an event of the avatar's animation. Events of a prop's animation are not supported: such a wait lasts until it is cancelled.
/// </summary>
public sealed class WaitForSkeletalAnimationEventHandler : ActionHandler<WaitForSkeletalAnimationEventAction>
{
    private SkeletalAnimationController? avatarAnimController;

    public override void Stop()
    {
        CleanListeners();
        base.Stop();
    }

    protected override void Act()
    {
        if (!action.isAvatarAnimation)
            return;

        avatarAnimController = Avatar?.AnimationController;
        if (avatarAnimController is not null)
        {
            avatarAnimController.OnAnimationEvent += OnAnimationEvent;
            return;
        }

        Report.Error($"{nameof(WaitForSkeletalAnimationEventHandler)}: the avatar controller was not found");
        Finish();
    }

    private void OnAnimationEvent(SkeletalAnimationController controller, SkeletonEvent happening)
    {
        if (happening.Name != action.animationName)
            return;

        CleanListeners();
        Finish();
    }

    private void CleanListeners()
    {
        avatarAnimController?.OnAnimationEvent -= OnAnimationEvent;
        avatarAnimController = null;
    }
}
