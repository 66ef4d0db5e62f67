namespace Vyx2.Rooms;

/// <summary>Settings for how an orthographic camera reacts to the player and follows his avatar.</summary>
public class ChatroomCameraControlConfig : ConfigAsset
{
    /// <summary>The largest orthographic size, which is the farthest view.</summary>
    public float MaximumZoom { get; init; } = 5f;

    public float MinimumZoom { get; init; } = 1f;

    /// <summary>Squared distance in inches that the pointer must move before a press becomes a drag.</summary>
    public float MinimumMouseDragDistance { get; init; } = 0.01f;

    public float ClickTimeThresholdInSeconds { get; init; } = 0.2f;

    public float CameraFollowingSpeed { get; init; } = 0.08f;

    /// <summary>How much faster the camera follows the avatar when it is zoomed in.</summary>
    public float CameraZoomSpeedScalar { get; init; } = 2.5f;

    /// <summary>Fraction of its speed that a fling loses per second.</summary>
    public float SlideDecelerationMultiplier { get; init; } = 3f;

    public float SlideVelocityThreshold { get; init; } = 0.0001f;

    public float FollowingDistanceThreshold { get; init; } = 0.72f;

    public Curve TweenToTarget { get; init; } = Curve.Linear(0f, 0f, 1f, 1f);

    /// <summary>Width of the margin at the left and right of the screen, as a fraction. An avatar inside it makes the camera follow.</summary>
    public float HorizontalMovementBoundary { get; init; } = 0.15f;

    public float TopMovementBoundary { get; init; } = 0.15f;

    public float BottomMovementBoundary { get; init; } = 0.15f;

    public float ScrollWheelScaleFactor { get; init; } = 4f;
}
