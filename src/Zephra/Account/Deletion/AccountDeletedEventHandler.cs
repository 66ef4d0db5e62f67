/*
 * Answers a completed deletion with a safety popup on the account layer, handing over a function
 * that creates its view model.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class AccountDeletedEventHandler(IViewManager viewManager) : IEventHandler<AccountDeletedEvent>
{
    public void Execute(AccountDeletedEvent e) => viewManager.OpenSafetyPopupAsync(AccountScreens.Layer, persistent: false, CancellationToken.None)
        .Show(GenericPopupViewModel () => ViewModelFactory.Create<AccountDeletedViewModel>());
}
