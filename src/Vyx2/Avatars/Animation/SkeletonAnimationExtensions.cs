using Engine.Skeletons;

namespace Vyx2.Avatars;

/// <summary>Lets code wait for an animation of a prop or a pet.</summary>
public static class SkeletonAnimationExtensions
{
    /// <summary>Waits until the animation has ended, looped once or been replaced. Returns false if the skeleton does not have it.</summary>
    public static async Task<bool> PlaySkeletalAnimation(
        this SkeletonAnimator animator, string animationName, bool loop, CancellationToken token, bool resetAnimation = false)
    {
        if (animator.Skeleton.FindAnimation(animationName) is not { } clip)
            return false;

        if (resetAnimation)
        {
            animator.Tracks.SetEmptyAnimations();
            await App.Loop.NextFrame(token);
            await App.Loop.NextFrame(token);
        }

        var isComplete = false;
        var entry = animator.Tracks.SetAnimation(0, clip, loop);
        entry.Completed += _ => isComplete = true;
        entry.Ended += _ => isComplete = true;
        await App.Loop.Until(() => isComplete || !animator.IsAlive(), token);
        return true;
    }

    /// <summary>Plays the animation on all skeletons and returns true when all have finished. Skeletons without the animation are skipped.</summary>
    public static async Task<bool> PlayAllSkeletalAnimations(
        this IReadOnlyCollection<SkeletonAnimator> animators, string animationName, bool loop, CancellationToken token, bool resetAnimation = false)
    {
        try
        {
            await Task.WhenAll(animators.Select(animator => animator.PlaySkeletalAnimation(animationName, loop, token, resetAnimation)));
            return animators.Count > 0;
        }
        catch (Exception e)
        {
            if (e is not OperationCanceledException)
                Report.Exception(e, "Skeleton failed to play animation: " + animationName);
            return false;
        }
    }
}
