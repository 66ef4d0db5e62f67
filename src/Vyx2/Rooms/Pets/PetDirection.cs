namespace Vyx2.Rooms;

/// <summary>Where a pet looks; 0 leaves it as it is.</summary>
public enum PetDirection
{
    LEFT = 1,
    RIGHT = 2,
}
