using Engine.Skeletons;

namespace Vyx2.Rooms;

/// <summary>Starts a skeletal animation when an animator event or a button calls for it.</summary>
public sealed class SkeletalAnimationTrigger : Component
{
    public SkeletonAnimator? SkeletonAnimation { get; set; }

    public bool Loop { get; set; }

    public void TriggerAnimation(string name) => SkeletonAnimation.OrNull()?.Tracks.SetAnimation(0, name, Loop);
}
