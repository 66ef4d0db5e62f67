namespace Engine;

/// <summary>A range of colours over time: everything between two gradients.</summary>
[Authored]
public sealed class MinMaxGradient
{
    public MinMaxGradient()
    {
    }

    public MinMaxGradient(Color color) => Min = Max = new Gradient((0f, color));

    public Gradient Min { get; set; } = new((0f, Color.White));

    public Gradient Max { get; set; } = new((0f, Color.White));

    /// <summary>A blend of 0 gives the lower gradient, 1 the upper one.</summary>
    public Color Evaluate(float time, float blend = 1f) => Color.Lerp(Min.Evaluate(time), Max.Evaluate(time), blend);
}
