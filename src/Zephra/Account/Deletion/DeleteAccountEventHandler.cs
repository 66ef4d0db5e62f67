/*
 * Opens the password view and gives its view model a callback that runs the deletion. Success
 * clears the session and publishes AccountDeletedEvent; failure publishes a generic error.
 */
using Zephra.UI;

namespace Zephra.Account;

public sealed class DeleteAccountEventHandler(IViewManager viewManager, IAccountController accounts, IEventBus eventBus) : IEventHandler<DeleteAccountEvent>
{
    public void Execute(DeleteAccountEvent e) => viewManager.OpenInFront<DeletionPasswordView>("zep_delete_password")
        .Show(() => ViewModelFactory.Create<DeletionPasswordViewModel>().WithContext(() => Delete().Detach("The account was not deleted")));

    private async Task Delete()
    {
        // Not awaited yet, so the deletion need not wait for the spinner. It is awaited in the
        // finally block, so that a spinner that opens late is closed too.
        var opening = viewManager.OpenSpinner(AccountScreens.Layer, CancellationToken.None);
        // Stays false if the call throws, so the player sees the error before the exception
        // travels on to Detach.
        var isDeleted = false;
        try
        {
            isDeleted = await accounts.DeleteMyAccount(CancellationToken.None);
        }
        finally
        {
            var spinner = await opening;
            if (isDeleted)
                HandleDeleteAccountSuccess();
            else
                HandleDeleteAccountFailure();
            spinner?.Close();
        }
    }

    /// <summary>Signs the player out at once: even if he closes the window now, the next start must not open the deleted account.</summary>
    private void HandleDeleteAccountSuccess()
    {
        DataModels.Get<UserSession>().ClearPasswordAndToken();
        eventBus.Publish(new AccountDeletedEvent());
    }

    private void HandleDeleteAccountFailure() => eventBus.Publish(new GenericErrorPopupEvent());
}
