/*
 * Opens the presenter that matches the type of the event. The name reaches only the password and
 * name screens, and IsNameTyped only the password screen.
 */
namespace Zephra.Account;

public sealed class OpenLoginPresenterEventHandler : IEventHandler<OpenLoginPresenterEvent>
{
    public void Execute(OpenLoginPresenterEvent e)
    {
        switch (e.Type)
        {
            case OpenLoginPresenterType.Password:
                LoginPasswordScreenPresenter.Open(e.Username, e.IsNameTyped);
                break;
            case OpenLoginPresenterType.Username:
                LoginUsernameScreenPresenter.Open(e.Username);
                break;
            case OpenLoginPresenterType.Login:
                LoginScreenPresenter.Open();
                break;
            case OpenLoginPresenterType.History:
                LoginHistoryScreenPresenter.Open();
                break;
            default:
                // An unknown type throws instead of being ignored, so a new member of the enum
                // needs its own case here.
                throw new ArgumentOutOfRangeException(nameof(e), e.Type, "There is no such login screen.");
        }
    }
}
