/*
 * Opens the first deletion warning as a non-persistent safety popup on the account layer; the
 * event carries no data to pass on.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class OpenDeleteAccountEventHandler(IViewManager viewManager) : IEventHandler<OpenDeleteAccountEvent>
{
    public void Execute(OpenDeleteAccountEvent e) => viewManager.OpenSafetyPopupAsync(AccountScreens.Layer, persistent: false, CancellationToken.None)
        .Show(GenericPopupViewModel () => ViewModelFactory.Create<OpenDeleteAccountViewModel>());
}
