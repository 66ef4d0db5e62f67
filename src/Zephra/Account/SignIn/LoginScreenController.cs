/*
 * Publishes an OpenLoginPresenterEvent for each screen to open, so it holds no presenter itself,
 * whereas closing calls the UI manager directly.
 */
namespace Zephra.Account;

/// <summary>Opens the screens on which players sign in.</summary>
public sealed class LoginScreenController : BaseController
{
    private const string LoginScreenId = "7628a3ec-d0d1-471c-8a9f-ea05d6b105e6";

    public void LoadNameScreen(string? name) => Open(OpenLoginPresenterType.Username, name);

    public void LoadPasswordScreen(string? loginName) => Open(OpenLoginPresenterType.Password, loginName);

    public void LoadLoginScreen() => Open(OpenLoginPresenterType.Login);

    public void LoadHistoryScreen() => Open(OpenLoginPresenterType.History);

    /// <summary>
    /// Matches by view id; LoginHistoryScreenPresenter has another VIEW_ID, so this does not target
    /// it.
    /// </summary>
    public void CloseLoginScreen() => Managers.UIManager.CloseAllInstancesOf(LoginScreenId);

    /// <summary>
    /// The name stays null for the login and history screens.
    /// </summary>
    private static void Open(OpenLoginPresenterType type, string? name = null) =>
        EventBus.Instance.Publish(new OpenLoginPresenterEvent(type, name));
}
