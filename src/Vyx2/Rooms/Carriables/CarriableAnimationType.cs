namespace Vyx2.Rooms;

public enum CarriableAnimationType
{
    Carry = 0,
    Interact = 1,

    /// <summary>The avatar unwraps something new.</summary>
    Receive = 2,
}
