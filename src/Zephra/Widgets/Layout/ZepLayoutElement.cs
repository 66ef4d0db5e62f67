namespace Zephra.Widgets;

/// <summary>Gives an element its place in the group around it.</summary>
public sealed class ZepLayoutElement : Component
{
    public void SetPropertiesFromData(Dictionary<string, object?> data)
    {
    }

    public void ToData(Dictionary<string, object?> data)
    {
    }
}
