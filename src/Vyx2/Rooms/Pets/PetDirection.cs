namespace Vyx2.Rooms;

/// <summary>The direction that a pet faces. The value 0 leaves its direction unchanged.</summary>
public enum PetDirection
{
    LEFT = 1,
    RIGHT = 2,
}
