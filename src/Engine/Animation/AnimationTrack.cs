using Engine.Drawing;

namespace Engine.Animation;

/// <summary>One value of one object over the time of a clip.</summary>
[Authored]
public sealed class AnimationTrack
{
    /// <summary>Names joined with "/", from the animator down; empty for its own object.</summary>
    public string Path { get; set; } = "";

    public AnimatedProperty Property { get; set; }

    public Curve Curve { get; set; } = Curve.Constant(0f);

    /// <summary>For <see cref="AnimatedProperty.Sprite"/>: the pictures that the curve counts through.</summary>
    public List<Sprite> Sprites { get; set; } = [];

    internal float Duration => Curve.Duration;
}
