namespace Vyx2.Rooms;

/// <summary>The side of the screen that an avatar faces.</summary>
public enum AvatarDirection
{
    Undefined = 0,
    Left = 1,
    Right = 2,
}
