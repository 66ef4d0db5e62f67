using Engine.Drawing;

namespace Engine.Animation;

/// <summary>What a track changes on its object. A rectangle's position is that to its anchor.</summary>
public enum AnimatedProperty
{
    PositionX = 0,
    PositionY = 1,
    PositionZ = 2,

    /// <summary>Degrees about z.</summary>
    Rotation = 3,

    /// <summary>Across and up together.</summary>
    Scale = 4,
    ScaleX = 5,
    ScaleY = 6,

    /// <summary>Of the object's group, or else of its picture.</summary>
    Alpha = 7,

    /// <summary>On from 0.5.</summary>
    Active = 8,
    Sprite = 9,
}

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
