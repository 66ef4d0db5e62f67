namespace Zephra.Net;

/// <summary>The publisher's games; this game comes first.</summary>
public enum GameAbbreviation
{
    VYX2 = 0,
    VYX1 = 1,
    VYX3 = 2,
    VYX4 = 3,
    VYX5 = 4,
    Unknown = 5,
}
