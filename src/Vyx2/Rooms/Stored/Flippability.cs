namespace Vyx2.Rooms;

/// <summary>Which way a prop is turned when it is mirrored.</summary>
public enum Flippability
{
    None = 0,
    Clockwise = 1,
    Counterclockwise = 2,
}
