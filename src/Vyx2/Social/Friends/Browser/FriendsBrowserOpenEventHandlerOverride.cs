using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Opens the friends browser with the tabs of this game, regardless of the configuration in the event.</summary>
public sealed class FriendsBrowserOpenEventHandlerOverride(IViewManager viewManager) : FriendsBrowserOpenEventHandler(viewManager)
{
    public override void Execute(FriendsBrowserOpenEvent eventItem)
    {
        eventItem.Payload.BrowserConfigAddressName = "VYX2 Friend Browser Config Base";
        base.Execute(eventItem);
    }
}
