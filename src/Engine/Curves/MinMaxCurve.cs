namespace Engine;

/// <summary>A range of values over time: everything between two curves, times a factor.</summary>
[Authored]
public sealed class MinMaxCurve
{
    public float Multiplier { get; set; } = 1f;

    public Curve Min { get; set; } = Curve.Constant(0f);

    public Curve Max { get; set; } = Curve.Constant(1f);

    /// <summary>A blend of 0 gives the lower curve, 1 the upper one.</summary>
    public float Evaluate(float time, float blend = 1f) => Multiplier * Maths.Lerp(Min.Evaluate(time), Max.Evaluate(time), blend);
}
