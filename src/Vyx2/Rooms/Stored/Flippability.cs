namespace Vyx2.Rooms;

/// <summary>The direction in which a prop is turned to mirror it.</summary>
public enum Flippability
{
    None = 0,
    Clockwise = 1,
    Counterclockwise = 2,
}
