/*
 * Answers the event with a non-persistent safety popup on the account layer, handing the typed
 * login, which may be null, to its view model.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class OpenAccountDeletedEventHandler(IViewManager viewManager) : IEventHandler<OpenAccountDeletedEvent>
{
    public void Execute(OpenAccountDeletedEvent e) => viewManager.OpenSafetyPopupAsync(AccountScreens.Layer, persistent: false, CancellationToken.None)
        .Show(GenericPopupViewModel () => ViewModelFactory.Create<AccountDeletedPopupViewModel>().WithContext(e.Typed));
}
