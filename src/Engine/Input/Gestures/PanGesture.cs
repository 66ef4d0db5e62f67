using System.Numerics;

namespace Engine.Input;

/// <summary>Recognises one or more fingers that drag what is below them.</summary>
public sealed class PanGesture : Gesture
{
    protected override void Recognise(List<Vector2> points, bool isNewCount, float threshold) =>
        Continue(points.Count > 0 && (IsExecuting || Vector2.Distance(Focus, Start) >= threshold));
}
