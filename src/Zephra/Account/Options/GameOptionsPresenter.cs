/*
 * Runs the settings menu: it opens the view, connects its buttons to events and shows the game's
 * version. The open menu is held in Current, which the constructor sets and Clean empties, so that
 * a second request finds the first menu. The buttons are wired in GameOptionsViewLoaded, when the
 * view's components exist. A game can derive its own menu, pass its constructor to the protected
 * Open and extend the wiring.
 */
using Zephra.UI;

namespace Zephra.Account;

/// <summary>The settings menu. It closes when it opens another screen, but stays open behind web pages.</summary>
public class GameOptionsPresenter : BasePresenter
{
    /// <summary>
    /// Visible to subclasses, so that they can refer to the button whose default action is to show
    /// the game's own options.
    /// </summary>
    protected const string GAME_SPECIFIC_BUTTON_ID = "23cbbe59-8c80-490e-8cbb-6d9af5455106";

    private const string VIEW_ID = "3d437f43-0907-4357-9bf9-bd25ba938e53";
    private const string GAME_VERSION_TEXT_ID = "d4d8f3bf-2c8f-4307-9877-a3bc811d42aa";
    private const string SAFETY_BUTTON_ID = "e7279077-fb18-44ee-8388-12ad9c82f069";
    private const string REDEEM_CODE_BUTTON_ID = "64dad45c-3cd3-4b3c-9132-783f4ed7b07c";
    private const string HELP_BUTTON_ID = "a47230da-eeeb-4667-9a44-631ed5eaf4da";
    private const string LOGOUT_BUTTON_ID = "e45777c8-96a9-4087-9ee1-e8150fb0d234";
    private const string TERMS_BUTTON_ID = "83fc13d2-552b-4af2-b69f-da7c061f90df";
    private const string PRIVACY_BUTTON_ID = "807e82eb-487b-4193-a899-8445cc68fff4";
    private const string SOUND_BUTTON_ID = "90db744a-9d05-40e4-b1ac-9ac10d45da65";
    private const string MY_ACCOUNT_BUTTON_ID = "4eea56fc-c318-4999-aef6-9cec9528f031";

    private const string CLOSE_BUTTON_ID = "game-options-close";

    private const string ProductionId = "BUILD_PRODUCTION";

    /// <summary>
    /// Null while no menu is open. Both Open methods rely on this, so each way of closing has to
    /// reach Clean.
    /// </summary>
    private static readonly StaticState<GameOptionsPresenter?> Current = new(() => null);

    protected GameOptionsPresenter()
    {
        // Registered before the view is opened, so that a request made while it is still loading
        // gets this presenter and not a second one.
        Current.Value = this;
        View = Managers.UIManager.OpenById(VIEW_ID, nameof(UIConfig.FixedLayers.Front));
        View.Loaded += GameOptionsViewLoaded;
    }

    /// <summary>Opens the menu, or returns it if it is open already.</summary>
    public static GameOptionsPresenter Open() => Current.Value ?? new GameOptionsPresenter();

    /// <summary>
    /// The factory runs only if no menu is open; otherwise the caller gets the existing one,
    /// whatever its type. The new presenter needs no storing here, because its constructor
    /// registers itself.
    /// </summary>
    protected static GameOptionsPresenter Open(Func<GameOptionsPresenter> create) => Current.Value ?? create();

    protected virtual void GameOptionsViewLoaded(UILoadable view)
    {
        if (view.TryGetComponentById<TextUI>(GAME_VERSION_TEXT_ID) is { } version)
            version.SetText($"{version.GetValue()} {GetVersion()}");

        // The close button publishes nothing, unlike those wired by Leave.
        Wire(view, CLOSE_BUTTON_ID, view.Close);
        Leave(view, MY_ACCOUNT_BUTTON_ID, static () => new ShowMyAccountEvent());
        Leave(view, SOUND_BUTTON_ID, static () => new ScreenEvent(ScreenEventType.SHOW_SOUND_OPTIONS));
        Leave(view, REDEEM_CODE_BUTTON_ID, static () => new ScreenEvent(ScreenEventType.SHOW_REDEEM_CODE));
        Leave(view, GAME_SPECIFIC_BUTTON_ID, static () => new ScreenEvent(ScreenEventType.SHOW_GAME_SPECIFIC_OPTIONS));
        Leave(view, LOGOUT_BUTTON_ID, static () => new LogoutEvent(LogoutEventType.PROMPT_LOGOUT_CONFIRMATION));
        OpenPage(view, SAFETY_BUTTON_ID, LockedProfileEventType.OPEN_SAFETY);
        OpenPage(view, HELP_BUTTON_ID, LockedProfileEventType.OPEN_HELP);
        OpenPage(view, PRIVACY_BUTTON_ID, LockedProfileEventType.OPEN_PRIVACY);
        OpenPage(view, TERMS_BUTTON_ID, LockedProfileEventType.OPEN_TERMS);
    }

    protected override void Clean(UILoadable source)
    {
        base.Clean(source);
        // Without this, Open would go on returning the closed presenter and the menu could not be
        // opened again.
        Current.Value = null;
    }

    /// <summary>The version to show. Test builds also show their branch and environment, which testers have to report.</summary>
    private static string GetVersion()
    {
        var version = $"v{ServiceLocator.GetInstance<IDeviceInfo>().ApplicationVersion} - {Managers.AppManager.GetCurrentBuildNumber()}";
        var environment = GameConfig.Instance.EnvironmentConfig.EnvironmentId();
        // The comparison is exact, so an environment with any other id, even one that differs only
        // in case, gets the longer text.
        if (environment == ProductionId)
            return version;

        // The branch is optional: without the resource its line is left out, and the environment
        // follows directly on the version.
        var branch = App.Resources.Find<string>("branchinfo") is { } info ? $"\n{info}" : "";
        // With a branch "main" and an environment "test", the text has three lines: the version,
        // main and test.
        return $"{version}{branch} \n{environment}";
    }

    /// <summary>Lets a button close the menu and open something else.</summary>
    protected static void Leave(UILoadable view, string buttonId, Func<EventBase> next) => Wire(view, buttonId, () =>
    {
        view.Close();
        EventBus.Instance.Publish(next());
    });

    /// <summary>
    /// Does not close the view, so the player finds the menu again when he returns from the page.
    /// </summary>
    private static void OpenPage(UILoadable view, string buttonId, LockedProfileEventType page) =>
        Wire(view, buttonId, () => EventBus.Instance.Publish(new LockedProfileEvent(page, logoutUser: false)));

    private static void Wire(UILoadable view, string buttonId, Action action)
    {
        // A layout may lack a button: if the lookup gives null, that button is skipped and the
        // rest still work.
        if (view.GetComponentById<ButtonUI>(buttonId) is { } button)
            button.Clicked += action;
    }
}
