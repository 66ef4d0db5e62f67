namespace Zephra.UI;

/// <summary>What a grid has a fixed number of. The numbers stand in files.</summary>
public enum ConstraintType
{
    FixedColumnCount = 0,
    FixedRowCount = 1,
}
