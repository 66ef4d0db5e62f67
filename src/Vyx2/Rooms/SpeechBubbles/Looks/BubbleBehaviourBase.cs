using System.Numerics;
using Engine.UI;

namespace Vyx2.Rooms;

/// <summary>Base class for the components of all speech bubble templates.</summary>
public class BubbleBehaviourBase : ZephraBehaviour
{
    private const float SecondsToGiveWay = 0.12f;
    private const float LeastMove = 0.2f;

    private Vector2? shift;
    private Vector2 wantedShift;
    private Vector2 restingPlace;
    private Rect restingStem;

    public event Action? Expired;

    /// <summary>Seconds for which the bubble is shown. Changes after the bubble has started have no effect.</summary>
    public float DisplayTime { get; set; }

    [Authored]
    protected float BottomMargin { get; private set; } = 80f;

    [Authored]
    protected float TopMargin { get; private set; } = 50f;

    [Authored]
    protected float HorizontalMargin { get; private set; } = 50f;

    /// <summary>The background of the bubble, without its stem.</summary>
    [Authored]
    protected Image Graphics { get; private set; } = null!;

    [Authored]
    protected Image? BubbleStem { get; private set; }

    protected SpeechBubbleAnimator? Animator { get; private set; }

    /// <summary>The bubble's present offset from its normal place above the speaker.</summary>
    public Vector2 Shift => shift ?? Vector2.Zero;

    private RectTransform Balloon => (RectTransform)Graphics.Transform.Parent!;

    /// <summary>The area on the canvas that the bubble covers at its normal place above the speaker.</summary>
    public Rect GetRestingArea()
    {
        var size = Graphics.RectTransform.Size;
        var foot = RectTransform.AnchoredPosition + (shift is null ? Balloon.AnchoredPosition : restingPlace);
        return new Rect(foot - new Vector2(size.X / 2f, 0f), size);
    }

    /// <summary>The area on the canvas that the bubble covers now.</summary>
    public Rect GetArea()
    {
        var resting = GetRestingArea();
        return new Rect(resting.Min + Shift, resting.Size);
    }

    /// <summary>Moves the bubble smoothly to an offset from its normal place. The stem still points to the speaker.</summary>
    public void GiveWay(Vector2 wanted)
    {
        if (shift is null)
        {
            restingPlace = Balloon.AnchoredPosition;
            if (BubbleStem?.RectTransform is { } stem)
                restingStem = new Rect(stem.AnchoredPosition, stem.SizeDelta);
            MoveTo(wanted);
        }

        wantedShift = wanted;
    }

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

    protected override void OnUpdate()
    {
        if (shift is not { } former || former == wantedShift)
            return;

        var next = Vector2.Lerp(wantedShift, former, MathF.Exp(-App.Clock.DeltaTime / SecondsToGiveWay));
        MoveTo(Vector2.Distance(next, wantedShift) < LeastMove ? wantedShift : next);
    }

    protected virtual void OnBubbleAnimationCompleted() => Expired?.Invoke();

    private void MoveTo(Vector2 place)
    {
        shift = place;
        Balloon.AnchoredPosition = restingPlace + place;
        if (BubbleStem?.RectTransform is not { } stem)
            return;

        stem.AnchoredPosition = restingStem.Min - place;
        stem.SizeDelta = restingStem.Size + new Vector2(0f, MathF.Max(place.Y, -restingStem.Height));
    }
}
