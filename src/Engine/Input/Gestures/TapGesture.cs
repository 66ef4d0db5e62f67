using System.Numerics;

namespace Engine.Input;

/// <summary>One finger that comes and goes again without moving. Only its end is told.</summary>
public sealed class TapGesture : Gesture
{
    private const double LongestSeconds = 1.0;

    private bool isPressed;
    private bool isPossible;
    private double pressTime;

    internal override void Cancel()
    {
        isPossible = false;
        base.Cancel();
    }

    protected override void Recognise(List<Vector2> points, bool isNewCount, float threshold)
    {
        if (points.Count == 0)
        {
            var isTap = isPossible && App.Clock.RealTime - pressTime <= LongestSeconds;
            isPressed = isPossible = false;
            if (isTap)
                Enter(GestureState.Ended);
            return;
        }

        if (!isPressed)
        {
            isPressed = isPossible = true;
            pressTime = App.Clock.RealTime;
        }

        isPossible &= points.Count == 1 && Vector2.Distance(Focus, Start) < threshold;
    }
}
