namespace Vyx2.Rooms;

/// <summary>Movement speeds of a pet in world units per second, and the animation speeds that belong to them.</summary>
public sealed class PetData : Component
{
    public float DefaultMovementSpeed { get; set; } = 2f;

    public float DefaultAnimationSpeed { get; set; } = 2f;

    public float RunningMovementSpeed { get; set; } = 3f;

    public float RunningAnimationSpeed { get; set; } = 3f;

    public float RoamingMovementSpeed { get; set; } = 1f;

    public float RoamingAnimationSpeed { get; set; } = 1f;
}
