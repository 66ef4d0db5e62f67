namespace Vyx2.Rooms;

public enum CarriableAnimationType
{
    Carry = 0,
    Interact = 1,

    /// <summary>The avatar unwraps an item that it has just received.</summary>
    Receive = 2,
}
