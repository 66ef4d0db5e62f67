using System.Numerics;
using Engine.UI;

namespace Vyx2.Rooms;

/// <summary>What the templates of all bubbles have in common.</summary>
public class BubbleBehaviourBase : ZephraBehaviour
{
    public event Action? Expired;

    /// <summary>Seconds; it counts as it is when the bubble starts.</summary>
    public float DisplayTime { get; set; }

    [Authored]
    protected float BottomMargin { get; private set; } = 80f;

    [Authored]
    protected float TopMargin { get; private set; } = 50f;

    [Authored]
    protected float HorizontalMargin { get; private set; } = 50f;

    /// <summary>The body of the balloon.</summary>
    [Authored]
    protected Image Graphics { get; private set; } = null!;

    [Authored]
    protected Image? BubbleStem { get; private set; }

    protected SpeechBubbleAnimator? Animator { get; private set; }

    public void SetColor(Color color)
    {
        Graphics.Color = color;
        BubbleStem?.Color = color;
    }

    protected override void OnAwake() => Transform.LocalScale = Vector3.Zero;

    protected override void OnStart()
    {
        Animator = SpeechBubbleAnimator.Play(SceneObject, DisplayTime);
        Animator.OnComplete += OnBubbleAnimationCompleted;
    }

    protected virtual void OnBubbleAnimationCompleted() => Expired?.Invoke();
}
