using Zephra.UI;

namespace Zephra.Shops;

/// <summary>Tells the player that his purchase will be completed later.</summary>
public sealed class PurchaseDeferredNotificationEventHandler(IEventBus eventBus) : IEventHandler<PurchaseDeferredNotificationEvent>
{
    public void Execute(PurchaseDeferredNotificationEvent e) =>
        eventBus.Publish(new OpenSimpleInfoPopupEvent("ZEP_ALMOST_THERE", "ZEP_PURCHASE_PENDING_ACTION", "OK"));
}
