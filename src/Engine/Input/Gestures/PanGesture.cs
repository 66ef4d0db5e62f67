using System.Numerics;

namespace Engine.Input;

/// <summary>Drags what lies below the fingers.</summary>
public sealed class PanGesture : Gesture
{
    protected override void Recognise(List<Vector2> points, bool isNewCount, float threshold) =>
        Continue(points.Count > 0 && (IsExecuting || Vector2.Distance(Focus, Start) >= threshold));
}
