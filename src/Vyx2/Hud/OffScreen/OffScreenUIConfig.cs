using System.Numerics;

namespace Vyx2.Hud;

/// <summary>The settings for marks of objects out of view, such as their distance from the edges.</summary>
public sealed class OffScreenUIConfig : ConfigAsset
{
    /// <summary>The point of the target that the mark stands for, relative to the target's position.</summary>
    public Vector3 TargetOffset { get; init; } = Vector3.UnitY;

    public bool FollowWhenTargetIsOnScreen { get; init; }

    public int PaddingLeft { get; init; } = 10;

    public int PaddingRight { get; init; } = 10;

    public int PaddingTop { get; init; } = 10;

    public int PaddingBottom { get; init; } = 110;

    /// <summary>Added to the padding at the top and bottom in a portrait window, where the buttons need more rows.</summary>
    public int UprightPadding { get; init; }

    /// <summary>The curve along which an orthographic camera moves to the target when its mark is clicked.</summary>
    public Curve Tween { get; init; } = Curve.Linear(0f, 0f, 1f, 1f);

    public float TweenSpeed { get; init; } = 1f;
}
