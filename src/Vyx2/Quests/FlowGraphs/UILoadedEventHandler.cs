using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Tells flow graphs that a screen has loaded.</summary>
public sealed class UILoadedEventHandler : IEventHandler<UILoadedEvent>
{
    public void Execute(UILoadedEvent e) => FlowEvents.Raise(VYXEvents.UiLoaded, e.UILoadable?.Id);
}
