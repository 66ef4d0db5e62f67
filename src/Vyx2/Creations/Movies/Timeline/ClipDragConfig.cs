namespace Vyx2.Creations;

/// <summary>Settings for dragging a clip in the timeline.</summary>
public sealed class ClipDragConfig : ConfigAsset
{
    /// <summary>This and the following durations are in seconds.</summary>
    public float HoldDurationBeforeStartingDrag { get; init; } = 1f;

    public float MovementDuration { get; init; } = 0.26f;

    public float Scale { get; init; } = 1.2f;

    public float ScaleDuration { get; init; } = 0.26f;

    /// <summary>The tint of the clip that is being dragged.</summary>
    public Color ColorWhenDragged { get; init; } = Color.Clear;

    /// <summary>The tint of the copy that keeps the dragged clip's old place.</summary>
    public Color ColorInTimelineWhenDragged { get; init; } = Color.Clear;

    /// <summary>How fast the timeline scrolls while a clip is held at one of its ends, in world units per second.</summary>
    public float ScrollSpeed { get; init; } = 7f;
}
