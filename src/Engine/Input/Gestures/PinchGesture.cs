using System.Numerics;

namespace Engine.Input;

/// <summary>Two or more fingers that move apart or together.</summary>
public sealed class PinchGesture : Gesture
{
    private float startSpread;
    private float lastSpread;

    public PinchGesture() => Threshold = 0.01f;

    /// <summary>The growth of the distance between the fingers since the last frame, above 1 when they spread.</summary>
    public float Scale { get; private set; } = 1f;

    /// <summary>Makes every step of the scale larger.</summary>
    public float Speed { get; set; } = 1f;

    protected override void Recognise(List<Vector2> points, bool isNewCount, float threshold)
    {
        var spread = 0f;
        foreach (var point in points)
            spread += 2f * Vector2.Distance(point, Focus) / points.Count;

        if (isNewCount)
            startSpread = lastSpread = spread;
        Scale = lastSpread > 0f && spread > 0f ? 1f + (spread / lastSpread - 1f) * Speed : 1f;
        lastSpread = spread;
        Continue(points.Count > 1 && (IsExecuting || MathF.Abs(spread - startSpread) >= threshold));
    }
}
