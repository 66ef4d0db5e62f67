using Zephra.Account;

namespace Vyx2.Shops;

public sealed class MyVipIsNotVipEventHandlerOverride(IEventBus eventBus) : MyVipIsNotVipEventHandler
{
    protected override Task ShowBenefitsPopup()
    {
        eventBus.Publish(new VIPGatingEvent(VIPGatingEventType.VIP_BENEFITS_EVERYWHERE));
        return Task.CompletedTask;
    }
}
