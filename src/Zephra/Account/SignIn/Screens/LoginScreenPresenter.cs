/*
 * Shows the first login screen and leads on to the name screen or the list of remembered players
 * by publishing screen events. Open and Close both go through one shared SinglePresenter, so
 * callers need no reference to the presenter. OnLoaded connects the buttons and announces the
 * flag's country to the rest of the program.
 */
using Zephra.Analytics;
using Zephra.Assets;
using Zephra.UI;

namespace Zephra.Account;

/// <summary>The first login screen: a button for players who already have an avatar, one back to those whom this machine remembers, and a flag. Other clicks reach the scene behind it.</summary>
public sealed class LoginScreenPresenter : ScreenPresenter
{
    public const string VIEW_ID = "7628a3ec-d0d1-471c-8a9f-ea05d6b105e6";
    private const string LOGIN_BUTTON_ID = "d9e40769-930d-4695-b9fc-771c9d7aba5f";
    private const string ListButton = "list-of-players";
    private const string FLAG_BUTTON_ID = "74285012-8673-4fc5-a831-f0bf4bf4e9cf";

    private static readonly SinglePresenter<LoginScreenPresenter> Single = new(() => new LoginScreenPresenter());

    private LoginScreenPresenter() => OpenScreen(VIEW_ID);

    public static LoginScreenPresenter Open() => Single.Open();

    /// <summary>
    /// Does nothing if there is no current presenter or it has no view.
    /// </summary>
    public static void Close() => Single.Current?.View?.Close();

    protected override void OnLoaded(UILoadable screen)
    {
        screen.OnClick(LOGIN_BUTTON_ID, LogIn);
        screen.OnClick(ListButton, () => CloseAndPublish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_HISTORY)));
        // With no remembered logins the button would lead to an empty list, so it is hidden.
        screen.Part<ButtonUI>(ListButton).Visible = DataModels.Get<LoginHistoryDataModel>().AllPreviousLogins.Count > 0;
        var flag = new LoginScreenFlag(screen, FLAG_BUTTON_ID, CurrentCountryModel.OrDefault);
        EventBus.Instance.Publish(new CountryEvent(CountryEventType.UPDATE, flag.Country));
    }

    private void LogIn()
    {
        // Starts the analytics path before the event is published, because ScreenEventHandler adds
        // the step for the name screen to this same path.
        Managers.AnalyticsPathManager.StartPath(
            QuillfenPathConstants.PATH_LOGIN, QuillfenPathConstants.STEP_FIRST_SCENE, QuillfenPathConstants.CLIENT_SOURCE_ZEPHRA);
        CloseAndPublish(new ScreenEvent(ScreenEventType.SHOW_LOGIN_USERNAME));
    }
}
