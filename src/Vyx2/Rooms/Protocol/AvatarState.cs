namespace Vyx2.Rooms;

/// <summary>What an avatar is doing. The numbers are defined by the server.</summary>
public enum AvatarState
{
    Idle = 0,
    Walking = 1,
    Emoting = 2,
    Interacting = 3,
}
