/*
 * Supplies the view model for a permanent lock; the inherited Execute opens the popup and assigns
 * the model.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class ShowDefaultLockedPopupEventHandler(IViewManager viewManager) : SanctionPopupHandler<ShowDefaultLockedPopupEvent>(viewManager)
{
    protected override GenericPopupViewModel CreateViewModel(ShowDefaultLockedPopupEvent e) => ViewModelFactory.Create<DefaultLockedPopupViewModel>();
}
