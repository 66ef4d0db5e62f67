/*
 * Shows members without a subscription a reminder in the VIP package tab; the event carries no
 * data, so the model finds the expiry itself.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class VipAlreadyFromVipPackageOpenEventHandler(IViewManager viewManager) : VipPopupHandler<VipAlreadyNoSubscriptionFromVipPackageOpenEvent>(viewManager)
{
    protected override VipPopupViewModelBase CreateModel(VipAlreadyNoSubscriptionFromVipPackageOpenEvent e) =>
        ViewModelFactory.Create<VipAlreadyFromVipPackageViewModel>();
}
