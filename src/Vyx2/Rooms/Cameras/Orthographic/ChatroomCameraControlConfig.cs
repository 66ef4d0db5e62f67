namespace Vyx2.Rooms;

/// <summary>How an orthographic camera answers the player and follows his avatar.</summary>
public class ChatroomCameraControlConfig : ConfigAsset
{
    /// <summary>The largest orthographic size, which is the farthest view.</summary>
    public float MaximumZoom { get; init; } = 5f;

    public float MinimumZoom { get; init; } = 1f;

    /// <summary>In inches, squared.</summary>
    public float MinimumMouseDragDistance { get; init; } = 0.01f;

    public float ClickTimeThresholdInSeconds { get; init; } = 0.2f;

    public float CameraFollowingSpeed { get; init; } = 0.08f;

    /// <summary>How much faster the camera follows in the nearest view.</summary>
    public float CameraZoomSpeedScalar { get; init; } = 2.5f;

    /// <summary>The share of its speed that a slide loses in a second.</summary>
    public float SlideDecelerationMultiplier { get; init; } = 3f;

    public float SlideVelocityThreshold { get; init; } = 0.0001f;

    public float FollowingDistanceThreshold { get; init; } = 0.72f;

    public Curve TweenToTarget { get; init; } = Curve.Linear(0f, 0f, 1f, 1f);

    /// <summary>The share of the screen, at either side, in which an avatar makes the camera follow.</summary>
    public float HorizontalMovementBoundary { get; init; } = 0.15f;

    public float TopMovementBoundary { get; init; } = 0.15f;

    public float BottomMovementBoundary { get; init; } = 0.15f;

    public float ScrollWheelScaleFactor { get; init; } = 4f;
}
