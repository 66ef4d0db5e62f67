using Zephra.UI;

namespace Vyx2.Quests;

/// <summary>Tells flow graphs that a view has loaded.</summary>
public sealed class ViewLoadedEventHandlerOverride : ViewLoadedEventHandler
{
    public override void Execute(ViewLoadedEvent eventItem) => FlowEvents.Raise(VYXEvents.ViewLoaded, eventItem.Name);
}
