namespace Vyx2.Rooms;

public sealed class AvatarMovementConfig : ConfigAsset
{
    public static AvatarMovementConfig Instance => App.Resources.Load<AvatarMovementConfig>("config/AvatarMovementConfig");

    /// <summary>World units per second when walking straight towards or away from the camera. Walks across the screen are slower.</summary>
    public float MovementSpeed { get; init; } = 6f;

    /// <summary>Speed of the walking animation on a walk straight across the screen. On faster walks the animation is faster as well.</summary>
    public float WalkAnimationSpeedScalar { get; init; } = 0.23f;
}
