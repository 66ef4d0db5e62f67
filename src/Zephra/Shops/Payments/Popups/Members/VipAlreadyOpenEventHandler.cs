/*
 * Shows members without a subscription their VIP's expiry when they open the subscription tab.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class VipAlreadyOpenEventHandler(IViewManager viewManager) : VipPopupHandler<VipAlreadyNoSubscriptionOpenEvent>(viewManager)
{
    protected override VipPopupViewModelBase CreateModel(VipAlreadyNoSubscriptionOpenEvent e) => ViewModelFactory.Create<VipAlreadyViewModel>();
}
