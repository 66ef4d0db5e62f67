using Engine.Animation;
using Engine.Skeletons;
using Vyx2.Avatars;

namespace Vyx2.Rooms;

public sealed partial class RoomProp
{
    private CancellationTokenSource? animation;

    public static bool AnimationStateExists(Animator animator, string name) =>
        animator.Controller?.Layers.Exists(layer => layer.States.Exists(state => state.Name == name)) == true;

    /// <summary>Plays a state of the prop's animator, or else an animation of its skeletons. It ends the one before, whose callback is never called.</summary>
    public void PlayAnimation(string name, bool loop, Action? callback = null, bool resetAnimation = true)
    {
        StopAnimation();
        animation = new CancellationTokenSource();
        Play(animation.Token).Detach($"A prop could not play \"{name}\"");

        async Task Play(CancellationToken token)
        {
            var hasPlayed = await PlayEngineAnimation(name, token)
                || await this.GetAllInChildren<SkeletonAnimator>().ToArray().PlayAllSkeletalAnimations(name, loop, token, resetAnimation);
            if (hasPlayed && !token.IsCancellationRequested)
                callback?.Invoke();
        }
    }

    /// <summary>Ends when the state has played once; false at once for a name that the animator does not know.</summary>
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
