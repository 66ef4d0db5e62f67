/*
 * Receives each ScreenEvent and passes it to one handler method per type. The sign-in handlers
 * have default behaviour that a derived class can override, while the abstract ones must be
 * supplied by it. Screens are opened through LoginScreenController, and the name and password
 * handlers also record the player's step on the analytics path for the login. The first login
 * screen and the list depend on the scene; the name and password screens open in whichever scene
 * is current.
 */
using Zephra.Analytics;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>Opens the sign-in screens. The game implements the other screens.</summary>
public abstract class ScreenEventHandler : IEventHandler<ScreenEvent>
{
    private static LoginScreenController Screens => Controllers.Get<LoginScreenController>();

    private static string PreLoginScene => GameConfig.Instance.PreLoginSceneName;

    /// <summary>Whether the sign-in scene is open or being loaded.</summary>
    protected static bool IsBeforeLogin => Managers.SceneManager.IsCurrentOrInProgress(PreLoginScene);

    public void Execute(ScreenEvent e)
    {
        // There is no default case, so a new event type without a case here is silently ignored.
        switch (e.Type)
        {
            case ScreenEventType.SHOW_LOGIN_SCREEN:
                HandleShowLoginScreen(e.Payload);
                break;
            case ScreenEventType.SHOW_LOGIN_USERNAME:
                HandleShowUserNameScreen(e.Payload);
                break;
            case ScreenEventType.SHOW_LOGIN_PASSWORD:
                HandleShowPasswordScreen(e.Payload);
                break;
            case ScreenEventType.SHOW_LOGIN_HISTORY:
                HandleShowLoginHistory(e.Payload);
                break;
            case ScreenEventType.SHOW_VIP_SCREEN:
                HandleShowVIPScreen(e.Payload);
                break;
            case ScreenEventType.SHOW_LOGIN_OR_HISTORY:
                HandleShowLoginOrHistory(e.Payload);
                break;
            case ScreenEventType.CLOSE_LOGIN_SCREEN:
                HandleCloseLoginScreen(e.Payload);
                break;
            case ScreenEventType.SHOW_CREATE_NEW_USER:
                HandleShowCreateNewUser(e.Payload);
                break;
            case ScreenEventType.SHOW_CREATE_USERNAME:
                // This handler gets the whole event, where the others get only its payload.
                HandleShowCreateUsername(e);
                break;
            case ScreenEventType.SHOW_GAME_SPECIFIC_OPTIONS:
                HandleShowGameSpecificOptions(e.Payload);
                break;
            case ScreenEventType.SHOW_SOUND_OPTIONS:
                HandleShowSoundOptions(e.Payload);
                break;
            case ScreenEventType.SHOW_REDEEM_CODE:
                HandleShowRedeemCode(e.Payload);
                break;
        }
    }

    protected abstract void HandleShowCreateUsername(ScreenEvent e);

    protected abstract void HandleShowRedeemCode(IScreenPayload? payload);

    protected abstract void HandleShowGameSpecificOptions(IScreenPayload? payload);

    protected abstract void HandleShowSoundOptions(IScreenPayload? payload);

    protected abstract void HandleShowVIPScreen(IScreenPayload? payload);

    protected virtual void HandleShowLoginScreen(IScreenPayload? payload) => ShowBeforeLogin(Screens.LoadLoginScreen);

    protected virtual void HandleShowLoginHistory(IScreenPayload? payload) => ShowBeforeLogin(Screens.LoadHistoryScreen);

    /// <summary>
    /// Publishes a second event instead of calling a handler, so the choice passes through Execute
    /// again and overridden handlers still apply. The payload is not handed on.
    /// </summary>
    protected virtual void HandleShowLoginOrHistory(IScreenPayload? payload) => EventBus.Instance.Publish(new ScreenEvent(
        DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Count == 0 ? ScreenEventType.SHOW_LOGIN_SCREEN : ScreenEventType.SHOW_LOGIN_HISTORY));

    protected virtual void HandleShowUserNameScreen(IScreenPayload? payload)
    {
        // A missing payload, or one of another class, gives a null name; the name screen then
        // falls back to the first remembered login.
        Screens.LoadNameScreen((payload as LoginScreenPayload)?.Username);
        Managers.AnalyticsPathManager.TraversePath(
            QuillfenPathConstants.PATH_LOGIN, QuillfenPathConstants.STEP_ENTER_USERNAME, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);
    }

    protected virtual void HandleShowPasswordScreen(IScreenPayload? payload)
    {
        // A payload with "GB|Ann" and IsTyped set gives ("GB|Ann", true). A missing payload, or
        // one of another class, gives (null, false).
        Screens.LoadPasswordScreen((payload as LoginScreenPayload)?.Username, payload is LoginScreenPayload { IsTyped: true });
        Managers.AnalyticsPathManager.TraversePath(
            QuillfenPathConstants.PATH_LOGIN, QuillfenPathConstants.STEP_ENTER_PASSWORD, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);
    }

    protected virtual void HandleShowCreateNewUser(IScreenPayload? payload)
    {
        // The login path ends before the one for creating an avatar starts, as the player has left
        // the sign-in. No screen is opened here, so an override that opens one must call this base
        // method to keep the analytics.
        Managers.AnalyticsPathManager.EndPath(QuillfenPathConstants.PATH_LOGIN);
        Managers.AnalyticsPathManager.StartPath(
            QuillfenPathConstants.PATH_AVATAR_CREATION, QuillfenPathConstants.STEP_CUSTOMIZE_AVATAR, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);
    }

    /// <summary>
    /// Closes only the first login screen; the name, password and list screens are not affected.
    /// </summary>
    protected virtual void HandleCloseLoginScreen(IScreenPayload? payload) => Screens.CloseLoginScreen();

    /// <summary>Opens a screen in the sign-in scene. From another scene it only changes to that scene, which then opens its own screen.</summary>
    private static void ShowBeforeLogin(Action show)
    {
        // This is also true while the scene is still loading, so a request in that time runs show
        // at once and does not start a second scene change.
        if (IsBeforeLogin)
            show();
        else
            EventBus.Instance.Publish(new SceneEvent(SceneEventType.CHANGE_SCENE, PreLoginScene));
    }
}
