using System.Numerics;

namespace Engine.Input;

/// <summary>Recognises two or more fingers that move apart or together.</summary>
public sealed class PinchGesture : Gesture
{
    private float startSpread;
    private float lastSpread;

    public PinchGesture() => Threshold = 0.01f;

    /// <summary>The distance between the fingers relative to the last frame: above 1 if they move apart, below 1 if they move together.</summary>
    public float Scale { get; private set; } = 1f;

    /// <summary>A factor for how strongly each change of distance affects <see cref="Scale"/>.</summary>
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
