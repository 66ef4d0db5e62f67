/*
 * Shows subscribers who open the VIP package tab their subscription's renewal, taking the
 * subscription from the event rather than looking it up.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class ActiveSubscriberFromVipPackageOpenEventHandler(IViewManager viewManager) : VipPopupHandler<ActiveSubscriberFromVipPackageOpenEvent>(viewManager)
{
    protected override VipPopupViewModelBase CreateModel(ActiveSubscriberFromVipPackageOpenEvent e) =>
        ViewModelFactory.Create<SubscriberFromVipPackageViewModel>().WithContext(e.Subscription);
}
