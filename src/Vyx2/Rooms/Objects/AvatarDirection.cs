namespace Vyx2.Rooms;

/// <summary>Where an avatar looks on the screen.</summary>
public enum AvatarDirection
{
    Undefined = 0,
    Left = 1,
    Right = 2,
}
