/*
 * Update adds the frame's time, turns it into a share of Duration and maps that share through
 * Curve to a value between the start and the end.
 */
namespace Vyx2.Hud;

/// <summary>Moves a number along a curve, again and again.</summary>
public sealed class ValueAnimator
{
    private bool isLoopingBackwards;
    private float time;

    public bool IsOn { get; set; }

    public float StartValue { get; set; }

    public float EndValue { get; set; }

    public Curve Curve { get; set; } = Curve.Linear(0f, 0f, 1f, 1f);

    public float Duration { get; set; } = 1f;

    public bool LoopBackAndForth { get; set; }

    public float Update(float deltaTime)
    {
        time += deltaTime;
        // The surplus is dropped: with a Duration of 1, a time of 1.1 becomes 0. The direction
        // flips here in any case, but counts only with LoopBackAndForth.
        if (time > Duration)
            (time, isLoopingBackwards) = (0f, !isLoopingBackwards);

        var share = time / Duration;
        // From 2 to 6 with the linear curve, a share of 0.25 gives 3 forwards and 5 backwards.
        return StartValue + Curve.Evaluate(LoopBackAndForth && isLoopingBackwards ? 1f - share : share) * (EndValue - StartValue);
    }
}
