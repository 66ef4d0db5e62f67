/*
 * Creates the mute's view model and calls WithContext at once, since the header gets its minutes
 * only there.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class ShowMuteForMinutesPopupEventHandler(IViewManager viewManager) : SanctionPopupHandler<ShowMuteForMinutesPopupEvent>(viewManager)
{
    protected override GenericPopupViewModel CreateViewModel(ShowMuteForMinutesPopupEvent e) =>
        ViewModelFactory.Create<MuteForMinutesPopupViewModel>().WithContext(e.MinutesRemaining);
}
