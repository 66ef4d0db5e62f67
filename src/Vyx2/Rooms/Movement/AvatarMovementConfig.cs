namespace Vyx2.Rooms;

public sealed class AvatarMovementConfig : ConfigAsset
{
    public static AvatarMovementConfig Instance => App.Resources.Load<AvatarMovementConfig>("config/AvatarMovementConfig");

    /// <summary>Units a second, straight towards or away from the camera.</summary>
    public float MovementSpeed { get; init; } = 6f;

    /// <summary>How fast the legs move on a walk straight across the screen; on quicker ways they keep up.</summary>
    public float WalkAnimationSpeedScalar { get; init; } = 0.23f;
}
