/*
 * Offers the upgrade popup to players with a renewing VIP package, dated from the event's
 * subscription.
 */
using Zephra.UI;

namespace Zephra.Shops;

public sealed class RecurringUpgradeOpenEventHandler(IViewManager viewManager) : VipPopupHandler<RecurringUpgradeOpenEvent>(viewManager)
{
    protected override VipPopupViewModelBase CreateModel(RecurringUpgradeOpenEvent e) =>
        ViewModelFactory.Create<RecurringUpgradeViewModel>().WithContext(e.Subscription);
}
