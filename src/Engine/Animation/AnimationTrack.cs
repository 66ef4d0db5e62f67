using Engine.Drawing;

namespace Engine.Animation;

/// <summary>Changes one property of one object over the time of a clip.</summary>
[Authored]
public sealed class AnimationTrack
{
    /// <summary>Path of the object below the animator, its names joined with "/"; empty for the animator's own object.</summary>
    public string Path { get; set; } = "";

    public AnimatedProperty Property { get; set; }

    public Curve Curve { get; set; } = Curve.Constant(0f);

    /// <summary>For <see cref="AnimatedProperty.Sprite"/>: the pictures to show; the curve's value is an index into this list.</summary>
    public List<Sprite> Sprites { get; set; } = [];

    internal float Duration => Curve.Duration;
}
