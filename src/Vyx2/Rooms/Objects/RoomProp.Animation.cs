using Engine.Animation;
using Engine.Skeletons;
using Vyx2.Avatars;

namespace Vyx2.Rooms;

public sealed partial class RoomProp
{
    private CancellationTokenSource? animation;

    /// <summary>Ends with the animation that was started last, also if another one takes its place.</summary>
    public Task Playing { get; private set; } = Task.CompletedTask;

    public static bool AnimationStateExists(Animator animator, string name) =>
        animator.Controller?.Layers.Exists(layer => layer.States.Exists(state => state.Name == name)) == true;

    /// <summary>
    /// Plays a state of the prop's animator or, if there is none of that name, an animation of its skeletons. Cancels the previous animation, whose
    /// callback is then not called.
    /// </summary>
    public void PlayAnimation(string name, bool loop, Action? callback = null, bool resetAnimation = true)
    {
        StopAnimation();
        animation = new CancellationTokenSource();
        Playing = Play(animation.Token);
        Playing.Detach($"A prop could not play \"{name}\"");

        async Task Play(CancellationToken token)
        {
            var hasPlayed = await PlayEngineAnimation(name, token)
                || await this.GetAllInChildren<SkeletonAnimator>().ToArray().PlayAllSkeletalAnimations(name, loop, token, resetAnimation);
            if (hasPlayed && !token.IsCancellationRequested)
                callback?.Invoke();
        }
    }

    /// <summary>Plays an animator state once and waits for its end. Returns false at once if the animator has no such state.</summary>
    public async Task<bool> PlayEngineAnimation(string name, CancellationToken token)
    {
        if (this.Get<Animator>() is not { } animator || !AnimationStateExists(animator, name))
            return false;

        animator.Play(name);
        do
            await App.Loop.NextFrame(token);
        while (!animator.GetState().IsName(name));

        while (animator.GetState() is { NormalisedTime: < 1f } state && state.IsName(name))
            await App.Loop.NextFrame(token);
        return true;
    }

    private void StopAnimation()
    {
        animation?.Cancel();
        animation?.Dispose();
        animation = null;
    }
}
