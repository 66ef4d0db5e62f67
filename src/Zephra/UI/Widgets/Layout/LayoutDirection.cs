namespace Zephra.UI;

/// <summary>Layout files contain these numbers, so they must not change.</summary>
public enum LayoutDirection
{
    Horizontal = 0,
    Vertical = 1,
}
