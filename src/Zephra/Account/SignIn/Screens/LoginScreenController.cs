/*
 * Turns requests for a sign-in screen into events on the event bus, which
 * OpenLoginPresenterEventHandler answers by opening the presenter for the given type. Refreshing
 * the list and closing the first login screen take no such detour and call the presenters
 * directly.
 */
namespace Zephra.Account;

/// <summary>Opens the sign-in screens.</summary>
public sealed class LoginScreenController : BaseController
{
    public void LoadNameScreen(string? name) => Open(OpenLoginPresenterType.Username, name);

    public void LoadPasswordScreen(string? loginName, bool isNameTyped = false) => Open(OpenLoginPresenterType.Password, loginName, isNameTyped);

    public void LoadLoginScreen() => Open(OpenLoginPresenterType.Login);

    public void LoadHistoryScreen() => Open(OpenLoginPresenterType.History);

    public void RefreshHistoryScreen() => LoginHistoryScreenPresenter.RefreshData();

    public void CloseLoginScreen() => LoginScreenPresenter.Close();

    private static void Open(OpenLoginPresenterType type, string? name = null, bool isNameTyped = false) =>
        EventBus.Instance.Publish(new OpenLoginPresenterEvent(type, name) { IsNameTyped = isNameTyped });
}
