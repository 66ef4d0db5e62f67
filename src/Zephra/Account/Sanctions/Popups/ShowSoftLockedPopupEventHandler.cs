/*
 * Supplies the soft lock's view model, whose IsLock makes the base class choose the critical
 * layer.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class ShowSoftLockedPopupEventHandler(IViewManager viewManager) : SanctionPopupHandler<ShowSoftLockedPopupEvent>(viewManager)
{
    protected override GenericPopupViewModel CreateViewModel(ShowSoftLockedPopupEvent e) => ViewModelFactory.Create<SoftLockPopupViewModel>();
}
