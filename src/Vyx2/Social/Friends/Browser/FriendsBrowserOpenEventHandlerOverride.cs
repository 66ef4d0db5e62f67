using Zephra.Social;
using Zephra.UI;

namespace Vyx2.Social;

/// <summary>Opens the browser with the game's own tabs, whatever was asked for.</summary>
public sealed class FriendsBrowserOpenEventHandlerOverride(IViewManager viewManager) : FriendsBrowserOpenEventHandler(viewManager)
{
    public override void Execute(FriendsBrowserOpenEvent eventItem)
    {
        eventItem.Payload.BrowserConfigAddressName = "VYX2 Friend Browser Config Base";
        base.Execute(eventItem);
    }
}
