namespace Zephra.UI;

/// <summary>A screen has loaded.</summary>
public sealed class UILoadedEvent(UILoadable? uiLoadable) : EventBase
{
    public UILoadable? UILoadable { get; } = uiLoadable;
}
