/*
 * Starts the whole program against its own local backend and notes the program's events as lines
 * of text in Road. Derived tests create a player with SignUp or SignIn, publish events, and then
 * look for the expected lines with WaitFor or Expect. Lines stay in Road until it is cleared, so a
 * test clears it before a step whose outcome could be mistaken for an earlier one. FailNext and
 * FailAfter make the backend fail chosen requests on the way.
 */
using Engine;
using LocalBackend;
using Vyx2;
using Vyx2.Account;
using Zephra.Account;
using Zephra.Core;
using Zephra.Net;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace EndToEnd.Account;

/// <summary>The whole program starts, and a player signs in to the local backend.</summary>
public abstract class SignInFixture : IDisposable
{
    protected const string Password = "correct horse";

    private readonly OwnBackend backend = new();
    private readonly Runtime runtime = new(new RuntimeOptions { Time = TimeProvider.System }.WithGameNames());

    protected SignInFixture()
    {
        BackendAddress.Value = backend.Server.Address;
        App.Scenes.Load(GameConfig.Instance.BootstrapSceneName);
        Finish(App.Loop.Until(() => App.Lifecycle.IsReady));

        // Listening begins after the start, so Road holds none of its steps. Tests compare these
        // exact texts: a PresenceEvent of type CONNECT becomes "presence CONNECT", while a
        // ScreenEvent gives its bare type.
        var bus = EventBus.Instance;
        bus.BindToEvent<VYX2ScreenEvent>(e => Road.Add(e.Type.ToString()));
        bus.BindToEvent<ScreenEvent>(e => Road.Add(e.Type.ToString()));
        bus.BindToEvent<PresenceEvent>(e => Road.Add("presence " + e.Type));
        bus.BindToEvent<RelationshipEvent>(e => Road.Add(e.Type.ToString()));
        bus.BindToEvent<MembershipEvent>(e => Road.Add("membership of " + e.Profile?.Name));
        bus.BindToEvent<ProfileAttributesEvent>(_ => Road.Add("attributes"));
        bus.BindToEvent<GameProgressEvent>(e => Road.Add(e.Progress + " %"));
        Managers.SceneManager.SceneLoaded += scene => Road.Add("scene " + scene.SceneName);
    }

    protected LocalBackendServer Backend => backend.Server;

    /// <summary>What has happened since it was last looked at, step by step.</summary>
    protected List<string> Road { get; } = [];

    protected static UserSession Session => DataModels.Get<UserSession>();

    /// <summary>
    /// Looked up anew at each use. Destroyed popups are left out, so an empty result means that
    /// none is open.
    /// </summary>
    protected static IEnumerable<GenericFlexPopupView> Popups => App.Scenes.FindAll<GenericFlexPopupView>().Where(popup => !popup.IsDestroyed);

    public void Dispose()
    {
        runtime.Dispose();
        backend.Dispose();
    }

    /// <summary>Waits for a popup and clicks its button.</summary>
    protected static void Accept(string bodyKey) => Answer(bodyKey, popup => popup.AcceptCommand.Execute());

    protected static void Decline(string bodyKey) => Answer(bodyKey, popup => popup.DeclineCommand.Execute());

    protected static void Publish(EventBase e) => EventBus.Instance.Publish(e);

    protected void SignIn(string name, bool isGuest = false)
    {
        SignUp(name, isGuest);
        // Cleared so that only steps of this login can end the waits below. Their order doesn't
        // matter, as WaitFor searches all of Road and removes nothing.
        Road.Clear();
        Publish(new LoginEvent(LoginEventType.LOGIN, new LoginPayload { LoginData = new LoginData { LoginName = "GB|" + name, LoginPassword = Password } }));
        WaitFor("presence AUTHENTICATION_SUCCESS");
        WaitFor("HIDE_SPLASH_SCREEN");
    }

    /// <summary>Lets all attempts of the first such request fail that follows the step.</summary>
    protected void FailAfter(LoginEventType step, string path)
    {
        // Runs ahead of the real handler. Queuing the failure only at the given step spares
        // earlier requests to the same path, and taking itself out first makes it act once.
        FaultySignIn.Before = e =>
        {
            if (e.Type != step)
                return;

            FaultySignIn.Before = null;
            FailNext(path);
        };
        EventBus.Instance.OverrideEventHandler<LoginEventHandlerOverride, FaultySignIn>();
    }

    /// <summary>Lets all attempts of the next such request fail.</summary>
    protected void FailNext(string path)
    {
        // One failure for each of four attempts. If the client tried a fifth time, that request
        // would get through.
        for (var attempt = 0; attempt < 4; attempt++)
            Backend.Control.FailOnce(path);
    }

    protected static void SignUp(string name, bool isGuest, string culture = "en-GB")
    {
        var (login, _) = Finish(Services.LoginService.CreateLoginAndProfileWithRecaptcha(name, isGuest, Password, culture, "").TrySend(default));
        Assert.NotNull(login);
        // Drops what signing up left in the session, so that a test starts from a player who
        // exists at the backend but isn't signed in.
        Session.Reset();
    }

    /// <summary>These steps came in this order, with others between them.</summary>
    protected void Expect(params string[] steps)
    {
        // Counts how many steps were met in order. With steps A, C and the road A, B, C it goes 1,
        // 1, 2 and passes. With steps C, A it stops at 1, and A is named as missing.
        var at = 0;
        foreach (var step in Road)
            at += at < steps.Length && steps[at] == step ? 1 : 0;
        // The message is built even on success, when at lies one past the end, hence
        // ElementAtOrDefault. Clearing Road afterwards lets the next call see only later steps.
        Assert.True(at == steps.Length, $"{steps.ElementAtOrDefault(at)} is missing:\n{string.Join("\n", Road)}");
        Road.Clear();
    }

    /// <summary>A request that is still under way could renew the token before what is tested does.</summary>
    protected static void WaitForQuiet()
    {
        // The time at which a request was last seen under way. It moves along with the clock while
        // one runs and stands still otherwise, so the wait ends when the clock is more than 1
        // ahead: last seen at 5, over just after 6.
        var latest = App.Clock.Time;
        Finish(App.Loop.Until(() => App.Clock.Time > (latest = HttpRequest.IsAnyUnderWay ? App.Clock.Time : latest) + 1));
    }

    protected void WaitFor(string step)
    {
        try
        {
            Finish(App.Loop.Until(() => Road.Contains(step)));
        }
        catch (TimeoutException)
        {
            // A bare timeout would not tell how far the program came, so the failure lists the
            // road so far.
            Assert.Fail($"{step} never came:\n{string.Join("\n", Road)}");
        }
    }

    private static void Answer(string bodyKey, Action<GenericPopupViewModel> press)
    {
        // A popup is recognised by its translated text, with the player's name filled in. Two open
        // popups with the same text would make Single throw.
        var body = Managers.LocalizationManager.Translate(bodyKey, [Session.Name]);
        Finish(App.Loop.Until(() => Popups.Any(popup => popup.ViewModel?.Body1 == body)));
        press(Popups.Single(popup => popup.ViewModel?.Body1 == body).ViewModel!);
        // Gives the pressed popup time to go, so that a caller who then waits for Popups finds a
        // new one.
        RunFrames(2);
    }

    /// <summary>Hears of each step before the program, which sends its first requests at once.</summary>
    private sealed class FaultySignIn : IEventHandler<LoginEvent>
    {
        /// <summary>
        /// Static because the bus is told only the type of the handler and gets no object from the
        /// test.
        /// </summary>
        public static Action<LoginEvent>? Before { get; set; }

        public void Execute(LoginEvent e)
        {
            Before?.Invoke(e);
            // The override takes the real handler's place, so without this call no login event
            // would have any effect.
            new LoginEventHandlerOverride().Execute(e);
        }
    }
}
