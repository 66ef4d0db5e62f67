namespace Zephra.UI;

/// <summary>The numbers stand in files.</summary>
public enum LayoutDirection
{
    Horizontal = 0,
    Vertical = 1,
}
