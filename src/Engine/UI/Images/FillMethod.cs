namespace Engine.UI;

/// <summary>The way a filled image grows. The numbers stand in files.</summary>
public enum FillMethod
{
    Horizontal = 0,
    Vertical = 1,
    Radial90 = 2,
    Radial180 = 3,
    Radial360 = 4,
}
