using System.Numerics;

namespace Vyx2.Creations;

/// <summary>Moves a clip to the position of an object that may still be moving itself.</summary>
public sealed class ClipItemRendererDraggerMovement : Component
{
    private Action? onComplete;
    private double startTime;
    private RectTransform target = null!;
    private Vector3 startPosition;
    private float duration;

    /// <summary>Maps the elapsed share of the duration to the share of the distance that has been covered.</summary>
    public Curve TweenCurve { get; set; } = Curve.Constant(1f);

    public void GoToPosition(RectTransform target, float duration, Action onComplete)
    {
        this.target = target;
        this.duration = duration;
        this.onComplete = onComplete;
        (startTime, startPosition) = (App.Clock.Time, Transform.Position);
        Enabled = true;
    }

    protected override void OnCreated() => Enabled = false;

    protected override void OnFrame()
    {
        var time = duration > 0f ? (float)(App.Clock.Time - startTime) / duration : 1f;
        if (target.IsAlive())
            Transform.Position = Vector3.Lerp(startPosition, target.Position, Maths.Clamp01(TweenCurve.Evaluate(time)));
        if (time < 1f)
            return;

        Enabled = false;
        onComplete?.Invoke();
    }

    protected override void OnRemoved() => onComplete = null;
}
