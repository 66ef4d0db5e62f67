namespace Zephra.UI;

/// <summary>The side of an element on which its tooltip appears.</summary>
public enum Direction
{
    Left = 0,
    Right = 1,
    Center = 2,
    Up = 3,
}
