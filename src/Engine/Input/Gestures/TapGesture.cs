using System.Numerics;

namespace Engine.Input;

/// <summary>Recognises one finger that touches the screen briefly without moving. The gesture only reports its end.</summary>
public sealed class TapGesture : Gesture
{
    private const double LongestSeconds = 1.0;

    /// <summary>The most that one frame adds to the time held. During a long frame nobody saw how long the finger really stayed.</summary>
    private const double LongestFrame = 0.1;

    private bool isPressed;
    private bool isPossible;
    private double secondsHeld;

    internal override void Cancel()
    {
        isPossible = false;
        base.Cancel();
    }

    protected override void Recognise(List<Vector2> points, bool isNewCount, float threshold)
    {
        secondsHeld += Math.Min(App.Clock.RealDeltaTime, LongestFrame);
        if (points.Count == 0)
        {
            var isTap = isPossible && secondsHeld <= LongestSeconds;
            isPressed = isPossible = false;
            if (isTap)
                Enter(GestureState.Ended);
            return;
        }

        if (!isPressed)
        {
            isPressed = isPossible = true;
            secondsHeld = 0;
        }

        isPossible &= points.Count == 1 && Vector2.Distance(Focus, Start) < threshold;
    }
}
