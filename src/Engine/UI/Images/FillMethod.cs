namespace Engine.UI;

/// <summary>In which way a filled image grows. Files store these numbers, so they must stay the same.</summary>
public enum FillMethod
{
    Horizontal = 0,
    Vertical = 1,
    Radial90 = 2,
    Radial180 = 3,
    Radial360 = 4,
}
