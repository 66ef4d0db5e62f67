namespace Vyx2.Rooms;

public sealed class AvatarMovementConfig : ConfigAsset
{
    public static AvatarMovementConfig Instance => App.Resources.Load<AvatarMovementConfig>("config/AvatarMovementConfig");

    /// <summary>Units a second, straight towards or away from the camera.</summary>
    public float MovementSpeed { get; init; } = 6f;

    public float WalkAnimationSpeedScalar { get; init; } = 0.23f;
}
