using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Lets flow graphs go on that wait for a view.</summary>
public sealed class ViewLoadedEventHandlerOverride : ViewLoadedEventHandler
{
    public override void Execute(ViewLoadedEvent eventItem) => FlowEvents.Raise(VYXEvents.ViewLoaded, eventItem.Name);
}
