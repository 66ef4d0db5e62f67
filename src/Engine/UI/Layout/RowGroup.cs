namespace Engine.UI;

/// <summary>Places children from left to right.</summary>
public sealed class RowGroup : LineGroup
{
    protected override int LineAxis => 0;
}
