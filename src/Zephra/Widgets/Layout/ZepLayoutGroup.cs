namespace Zephra.Widgets;

/// <summary>Lays out the elements below it in a row or a column.</summary>
public sealed class ZepLayoutGroup : Component
{
    public void SetPropertiesFromData(Dictionary<string, object?> data)
    {
    }

    public void ToData(Dictionary<string, object?> data)
    {
    }
}
