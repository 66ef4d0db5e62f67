using System.Numerics;

namespace Vyx2.Hud;

/// <summary>How near to the edges the marks of things out of view stand.</summary>
public sealed class OffScreenUIConfig : ConfigAsset
{
    /// <summary>What is shown of the target, seen from where it stands.</summary>
    public Vector3 TargetOffset { get; init; } = Vector3.UnitY;

    public bool FollowWhenTargetIsOnScreen { get; init; }

    public int PaddingLeft { get; init; } = 10;

    public int PaddingRight { get; init; } = 10;

    public int PaddingTop { get; init; } = 10;

    public int PaddingBottom { get; init; } = 110;

    /// <summary>What top and bottom keep free besides while the window is higher than wide, and the buttons take further rows.</summary>
    public int UprightPadding { get; init; }

    /// <summary>How an orthographic camera glides to the target when its mark is clicked.</summary>
    public Curve Tween { get; init; } = Curve.Linear(0f, 0f, 1f, 1f);

    public float TweenSpeed { get; init; } = 1f;
}
