using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Lets flow graphs go on that wait for a screen.</summary>
public sealed class UILoadedEventHandler : IEventHandler<UILoadedEvent>
{
    public void Execute(UILoadedEvent e) => FlowEvents.Raise(VYXEvents.UiLoaded, e.UILoadable?.Id);
}
