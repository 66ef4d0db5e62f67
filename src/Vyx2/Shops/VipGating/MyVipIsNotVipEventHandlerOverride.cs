/*
 * Publishes VIP_BENEFITS_EVERYWHERE instead of running the base handler's popup;
 * VIPGatingEventHandler answers that event with the upsell popup.
 */
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Shops;

public sealed class MyVipIsNotVipEventHandlerOverride(IPaymentsController payments, IViewManager viewManager, IEventBus eventBus)
    : MyVipIsNotVipEventHandler(payments, viewManager)
{
    protected override Task ShowBenefitsPopup()
    {
        eventBus.Publish(new VIPGatingEvent(VIPGatingEventType.VIP_BENEFITS_EVERYWHERE));
        return Task.CompletedTask;
    }
}
