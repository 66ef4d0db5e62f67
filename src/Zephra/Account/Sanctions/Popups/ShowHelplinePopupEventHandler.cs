/*
 * Supplies the helpline's view model; the base class assigns it only if a popup was opened.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class ShowHelplinePopupEventHandler(IViewManager viewManager) : SanctionPopupHandler<ShowHelplinePopupEvent>(viewManager)
{
    protected override GenericPopupViewModel CreateViewModel(ShowHelplinePopupEvent e) => ViewModelFactory.Create<HelplinePopupViewModel>();
}
