using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Settings for how a marker in a room appears and disappears. Durations are in seconds, curves run from 0 to 1.</summary>
public sealed class InteractionIndicatorsConfig : ConfigAsset
{
    public enum PlacementKind
    {
        HitPoint = 0,
        UnderObject = 1,
    }

    public enum RotationBehaviour
    {
        FaceCamera = 0,
        StickToSurface = 1,
        FlatOnGround = 2,
        UseOverrideRotation = 3,
    }

    public PlacementKind Placement { get; init; }

    public RotationBehaviour RotationType { get; init; }

    public Vector3 OverrideRotation { get; init; } = new(90f, -45f, 0f);

    public float Scale { get; init; } = 1f;

    public float ScaleInDuration { get; init; }

    public Curve ScaleInTween { get; init; } = Curve.Linear(0f, 0f, 1f, 1f);

    public float ScaleOutOverTimeDuration { get; init; } = 15f;

    public Curve ScaleOutOverTimeTween { get; init; } = Curve.Linear(0f, 0f, 1f, 1f);

    /// <summary>Whether the marker disappears quickly when the avatar has reached it.</summary>
    public bool UseSpecialScaleOutWhenReachingTarget { get; init; }

    public float ScaleOutDuration { get; init; } = 0.3f;

    public Curve ScaleOutTween { get; init; } = Curve.Linear(0f, 0f, 1f, 1f);

    public float TransparencyTweenDuration { get; init; }

    /// <summary>Transparency of the marker over time. Null for a marker that never fades.</summary>
    public Curve? TransparencyTween { get; init; }
}
