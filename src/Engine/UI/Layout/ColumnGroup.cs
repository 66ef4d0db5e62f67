namespace Engine.UI;

/// <summary>Places children from top to bottom.</summary>
public sealed class ColumnGroup : LineGroup
{
    protected override int LineAxis => 1;
}
