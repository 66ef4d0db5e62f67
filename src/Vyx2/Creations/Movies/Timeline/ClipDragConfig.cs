namespace Vyx2.Creations;

/// <summary>How a clip is lifted out of the timeline and carried.</summary>
public sealed class ClipDragConfig : ConfigAsset
{
    /// <summary>In seconds, as are the others.</summary>
    public float HoldDurationBeforeStartingDrag { get; init; } = 1f;

    public float MovementDuration { get; init; } = 0.26f;

    public float Scale { get; init; } = 1.2f;

    public float ScaleDuration { get; init; } = 0.26f;

    /// <summary>The tint of the clip that is carried.</summary>
    public Color ColorWhenDragged { get; init; } = Color.Clear;

    /// <summary>The tint of the copy that keeps its place.</summary>
    public Color ColorInTimelineWhenDragged { get; init; } = Color.Clear;

    /// <summary>How fast the clips pass while one is held at an end of the timeline, in world units a second.</summary>
    public float ScrollSpeed { get; init; } = 7f;
}
