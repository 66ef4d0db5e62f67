namespace Zephra.UI;

/// <summary>The content of a view has loaded.</summary>
public sealed class ViewLoadedEvent(string name) : EventBase
{
    /// <summary>The name of the view's scene object.</summary>
    public string Name { get; } = name;
}
