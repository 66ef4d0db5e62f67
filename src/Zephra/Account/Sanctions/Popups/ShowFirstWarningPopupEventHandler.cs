/*
 * Supplies the view model for a warning, which is created before the inherited Execute opens the
 * popup.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class ShowFirstWarningPopupEventHandler(IViewManager viewManager) : SanctionPopupHandler<ShowFirstWarningPopupEvent>(viewManager)
{
    protected override GenericPopupViewModel CreateViewModel(ShowFirstWarningPopupEvent e) => ViewModelFactory.Create<FirstWarningPopupViewModel>();
}
