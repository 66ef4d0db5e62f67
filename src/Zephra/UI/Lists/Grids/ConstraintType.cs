namespace Zephra.UI;

/// <summary>Whether a grid has a fixed number of columns or of rows. Files contain these numbers.</summary>
public enum ConstraintType
{
    FixedColumnCount = 0,
    FixedRowCount = 1,
}
