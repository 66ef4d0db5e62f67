using Engine.Animation;

namespace Vyx2.Rooms;

/// <summary>Lets a bubble appear, shows it for its time, and lets it disappear.</summary>
public sealed class SpeechBubbleAnimator : Component
{
    private static readonly int Appear = Animator.Hash("Appear");
    private static readonly int Disappear = Animator.Hash("Disappear");

    private Animator animator = null!;
    private float duration;

    /// <summary>When the bubble disappears. Measured in real time, because nobody reads faster when the game runs faster.</summary>
    private double? leavesAt;

    public event Action? OnComplete;

    public static SpeechBubbleAnimator Play(SceneObject target, float duration)
    {
        var bubble = target.AddComponent<SpeechBubbleAnimator>();
        bubble.duration = duration;
        bubble.animator = target.AddComponent<Animator>();
        bubble.animator.Controller = App.Resources.Load<AnimatorController>("config/animators/SpeechBubbleAnimatorController");
        return bubble;
    }

    public void ShowBubble() => Switch(isShown: true);

    public void SetTextDurationAndDisappear(float textDuration)
    {
        duration = textDuration;
        OnFinishedAnimatingIn();
    }

    public void DisappearWithDelay()
    {
        Leave();
        SceneObject.SetActive(false);
    }

    /// <summary>Called by the animation when the bubble has appeared.</summary>
    public void OnFinishedAnimatingIn() => leavesAt = App.Clock.RealTime + duration;

    /// <summary>Called by the animation when the bubble has disappeared.</summary>
    public void OnFinishedAnimatingOut() => OnComplete?.Invoke();

    protected override void OnFrame()
    {
        if (App.Clock.RealTime >= leavesAt)
            Leave();
    }

    private void Leave()
    {
        leavesAt = null;
        Switch(isShown: false);
    }

    private void Switch(bool isShown)
    {
        animator.SetBool(Disappear, !isShown);
        animator.SetBool(Appear, isShown);
    }
}
