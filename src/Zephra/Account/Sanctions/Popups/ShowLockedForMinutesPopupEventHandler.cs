/*
 * Hands the event's minutes to the view model through WithContext, so the model is complete before
 * the popup opens.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class ShowLockedForMinutesPopupEventHandler(IViewManager viewManager) : SanctionPopupHandler<ShowLockedForMinutesPopupEvent>(viewManager)
{
    protected override GenericPopupViewModel CreateViewModel(ShowLockedForMinutesPopupEvent e) =>
        ViewModelFactory.Create<LockForMinutesPopupViewModel>().WithContext(e.MinutesRemaining);
}
