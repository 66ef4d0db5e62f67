namespace Zephra.UI;

/// <summary>The direction in which a grid scrolls. Layout files contain these numbers.</summary>
public enum ScrollType
{
    /// <summary>The same as <see cref="Vertical"/>.</summary>
    Default = 0,
    Vertical = 1,
    Horizontal = 2,
}
