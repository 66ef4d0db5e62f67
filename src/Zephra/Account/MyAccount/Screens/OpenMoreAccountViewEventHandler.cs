/*
 * Opens the further account screen once the account is loaded, so that it appears with name and
 * date filled in. If the backend fails with a ServiceException, the error popup is requested and
 * no screen opens.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class OpenMoreAccountViewEventHandler(IViewManager viewManager, IAccountController accounts, IEventBus eventBus)
    : IEventHandler<OpenMoreAccountViewEvent>
{
    public void Execute(OpenMoreAccountViewEvent e) => Open().Detach("The rest of the account was not shown");

    private async Task Open()
    {
        try
        {
            var account = await accounts.GetMyAccount(CancellationToken.None);
            viewManager.OpenInFront<MoreAccountView>("zep_options_more").Show(() => ViewModelFactory.Create<MoreAccountViewModel>().WithContext(account));
        }
        catch (ServiceException)
        {
            eventBus.Publish(new GenericErrorPopupEvent());
        }
    }
}
