namespace Zephra.UI;

/// <summary>The way that a grid scrolls. The numbers stand in layouts.</summary>
public enum ScrollType
{
    /// <summary>Up and down.</summary>
    Default = 0,
    Vertical = 1,
    Horizontal = 2,
}
