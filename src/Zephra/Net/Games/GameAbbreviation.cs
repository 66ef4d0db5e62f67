namespace Zephra.Net;

/// <summary>The games of the family, this one first.</summary>
public enum GameAbbreviation
{
    VYX2 = 0,
    VYX1 = 1,
    VYX3 = 2,
    VYX4 = 3,
    VYX5 = 4,
    Unknown = 5,
}
