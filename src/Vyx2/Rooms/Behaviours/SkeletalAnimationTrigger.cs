using Engine.Skeletons;

namespace Vyx2.Rooms;

/// <summary>Lets an event of an animator, or a button, start an animation of a skeleton.</summary>
public sealed class SkeletalAnimationTrigger : Component
{
    public SkeletonAnimator? SkeletonAnimation { get; set; }

    public bool Loop { get; set; }

    public void TriggerAnimation(string name) => SkeletonAnimation.OrNull()?.Tracks.SetAnimation(0, name, Loop);
}
