/*
 * Starts the whole game through its bootstrap scene and checks what the player sees when all goes
 * well and when something breaks. A test prepares a backend, or something that only poses as one,
 * sets BackendAddress and calls Start with the condition that ends the wait. Meanwhile the
 * constructor's listeners write down scenes and logged exceptions. AssertTold holds what the
 * failed starts have in common, and the small servers at the end play the bad backends.
 */
using System.Net;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using Engine;
using Engine.Drawing;
using Engine.Text;
using Vyx2;
using Vyx2.Core;
using Vyx2.Startup;
using Zephra.Account;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Startup;

namespace EndToEnd.Startup;

public sealed class StartTests : IDisposable
{
    private readonly Runtime runtime = new(new RuntimeOptions { Time = TimeProvider.System }.WithGameNames());
    private readonly ExceptionLog exceptions = new();
    /// <summary>
    /// Each entry joins a scene with the frame rate at its loading, such as "Preloader at 15"; an
    /// unloaded scene leaves "no Preloader". The order is part of what the tests compare.
    /// </summary>
    private readonly List<string> scenes = [];

    public StartTests()
    {
        // The listeners must be there before Start loads the first scene, or "Start at 60" would
        // be missing from the list.
        Log.Handler = exceptions;
        App.Scenes.Loaded += scene => scenes.Add($"{scene.Name} at {App.Screen.TargetFrameRate}");
        App.Scenes.Unloaded += scene => scenes.Add("no " + scene.Name);
    }

    /// <summary>
    /// Looks for it anew at each use and finds it only after Start has loaded its scene.
    /// </summary>
    private static Bootstrapper Bootstrapper => App.Scenes.Find<Bootstrapper>()!;

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void All_steps_run_behind_the_preloader_and_then_the_player_can_begin()
    {
        using var backend = new OwnBackend();
        BackendAddress.Value = backend.Server.Address;
        // Saved before the start, which has to carry it into the sound group that is checked
        // below.
        App.Settings.Set("soundSettingsSliderValue_SfxUI", 0.5f);

        Start(() => App.Lifecycle.IsReady);

        // Only the first three entries are compared, because the scenes of the sign-in follow
        // them.
        Assert.Equal(["Start at 60", "Preloader at 15", "no Preloader"], scenes.Take(3));
        Assert.Equal(60, App.Screen.TargetFrameRate);

        // Popups and transitions lie over the scenes.
        Assert.Same(Managers.UIManager.Camera, App.Scenes.FindAll<Camera>().MaxBy(camera => camera.Depth));
        // A step that is added or removed changes this number, and one that is put in before the
        // map events also the index 15 below.
        Assert.Equal(27, Bootstrapper.RegisteredSteps.Count);
        Assert.IsType<VYX2MapEventsStep>(Bootstrapper.RegisteredSteps[15]);
        Assert.All(Bootstrapper.RegisteredSteps, step => Assert.Equal(BootstrapState.Success, step.Status.CurrentState));

        Assert.True(BehaviourManager.Instance.IsAlive());
        Assert.IsType<VYX2GlobalValuesManager>(Managers.GlobalValuesManager);
        Assert.True(DataModels.Get<RemoteConfigData>().ShowVipTab);
        Assert.Equal(4, Managers.ConfigProvider.Get("char_count_considered_password_match", 0));
        // Nobody waits for this load, so the status is right only if the asset is there at once.
        Assert.Equal(AssetLoaderStatus.Succeeded, Managers.AssetManager.LoadAssetAsync<TextAsset>("quillfen_config").Status);
        // Half the amplitude in decibels: 20 * log10(0.5) = -6.02, compared to two places.
        Assert.Equal(-6.02f, App.Audio.FindGroup("Sfx")!.Decibels, 2);
        Assert.Empty(exceptions.Messages);
        Assert.Empty(backend.Server.Control.UnexpectedFailures);
    }

    /// <summary>What the program has to tell at its start, such as that his saved game was damaged, would otherwise wait until he has given up.</summary>
    [Fact]
    public void A_player_whose_password_is_not_accepted_any_more_can_begin_where_he_is_asked_for_it()
    {
        using var backend = new OwnBackend();
        BackendAddress.Value = backend.Server.Address;
        var session = DataModels.Get<UserSession>();
        // The backend knows no such login. It is saved before the start, so that the start finds
        // it like one from an earlier run.
        session.Login = new Login { LoginName = "GB|Anna", Password = "lost since" };
        session.Save();

        Start(() => App.Lifecycle.IsReady);

        Assert.Contains("What is your password?", App.Scenes.FindAll<TextGraphic>().Select(text => text.Text));
    }

    [Fact]
    public void Without_a_backend_the_player_reads_that_nobody_answers()
    {
        // The test counts on nobody listening at this port, so that the connection is refused at
        // once and does not hang.
        BackendAddress.Value = "http://127.0.0.1:9";

        Start(() => App.Scenes.Find("Error") is not null);

        AssertTold("Nobody answers at 127.0.0.1:9.");
    }

    /// <summary>A machine that is off or asleep gives no answer at all. The game's own backend can't be off, so it is only busy.</summary>
    [Theory]
    [InlineData("https://play.example", "VYX2_START_NOBODY_ANSWERS")]
    [InlineData("", null)]
    public void A_silent_backend_is_named_if_somebody_has_to_start_it(string backend, string? text)
    {
        // Nobody ever accepts here. The system still completes the connection, so the request is
        // sent and stays without an answer. With port 0 the system picks a free one, which
        // LocalEndpoint knows only after Start.
        using var silent = new TcpListener(IPAddress.Loopback, port: 0);
        silent.Start();
        BackendAddress.Value = "http://" + silent.LocalEndpoint;
        PlayPlace.Current = new PlayPlace("", backend, HasEarlierPlayers: false);

        // Its request ends only with the backend. By then nobody runs the loop any more, and the runner would wait for what it has not handed to the loop itself.
        App.Loop.TakeThread();
        Assert.Equal(text, Finish(BackendProblem.Find())?.Text);
    }

    [Fact]
    public void With_a_certificate_that_proves_nothing_he_reads_so_and_the_log_says_why()
    {
        LogItLogger.TellsDeveloper = true;
        using var doubtful = new DoubtfulServer();
        BackendAddress.Value = doubtful.Address;

        Start(() => App.Scenes.Find("Error") is not null);

        // The words end at the colon because the port differs from run to run.
        AssertTold("can't tell if 127.0.0.1:");
        // The reason is logged as an error and not as an exception, so it stands in Errors. The
        // words are those of .NET.
        Assert.Contains(exceptions.Errors, error => error.Contains("The remote certificate is invalid"));
    }

    [Fact]
    public void A_line_that_breaks_while_it_opens_says_nothing_against_the_certificate()
    {
        using var listener = new TcpListener(IPAddress.Loopback, port: 0);
        listener.Start();
        BackendAddress.Value = "https://" + listener.LocalEndpoint;
        // The search must be under way first: AcceptTcpClient blocks this thread until the
        // connection comes. Closing it at once breaks the line in the middle of the TLS handshake.
        var search = BackendProblem.Find();
        listener.AcceptTcpClient().Dispose();

        Assert.Null(Finish(search));
    }

    [Fact]
    public void While_the_backend_is_closed_he_reads_so()
    {
        using var backend = new OwnBackend();
        BackendAddress.Value = backend.Server.Address;
        // The start asks for this file, and its failure counts as a closed game.
        backend.Server.Control.Fail("maintenance.json");

        Start(() => App.Scenes.Find("Error") is not null);
        RunFrames();

        Assert.Contains("The game takes a short break. Please come back a little later!", App.Scenes.FindAll<TextGraphic>().Select(text => text.Text));
        // AssertTold does not fit here: a closed game is no failure, so "The game could not start"
        // must not be logged.
        Assert.Empty(exceptions.Messages);
    }

    /// <summary>
    /// The first answer is no JSON at all, the second is valid JSON without anything that the game
    /// looks for.
    /// </summary>
    [Theory]
    [InlineData("<html>Welcome to our hotel</html>")]
    [InlineData("{}")]
    public void With_a_backend_that_talks_rubbish_he_reads_it_too(string answer)
    {
        using var rubbish = new Rubbish(answer);
        BackendAddress.Value = rubbish.Address;

        Start(() => App.Scenes.Find("Error") is not null);

        AssertTold("but Vyx2 isn't there.");
    }

    [Fact]
    public void A_player_who_waits_for_a_silent_backend_learns_that_it_may_be_his_connection()
    {
        using var silent = new TcpListener(IPAddress.Loopback, port: 0);
        silent.Start();
        BackendAddress.Value = "http://" + silent.LocalEndpoint;
        // The slow message appears before any answer of the backend, so its language can only come
        // from what is stored on the machine.
        App.Settings.Set("LastLanguage", "de_de");

        Start(() => App.Scenes.Find<Preloader>() is not null);
        Assert.Null(App.Scenes.FindByName("SlowMessage"));
        RunSeconds(10);

        Assert.StartsWith("Das dauert länger als sonst.", App.Scenes.FindByName("SlowMessage")!.GetInChildren<TextGraphic>()!.Text);
        // The message is only a hint. The start goes on waiting and does not fail.
        Assert.Equal(BootstrapState.Running, Bootstrapper.Status.CurrentState);
    }

    /// <summary>
    /// The second value is the state in which the bootstrapper is left. The player reads the same
    /// in all four cases, whatever that state is.
    /// </summary>
    [Theory]
    [InlineData("first step", BootstrapState.Fail)]
    [InlineData("key of the settings", BootstrapState.Fail)]
    [InlineData("load that gives up", BootstrapState.Running)]
    [InlineData("sign-in", BootstrapState.Success)]
    public void Wherever_else_the_start_breaks_he_reads_it_too(string place, BootstrapState state)
    {
        using var backend = new OwnBackend();
        BackendAddress.Value = backend.Server.Address;
        switch (place)
        {
            case "first step":
                ServiceLocator.GetInstance<IInjector>().Unregister<IInjector>();
                break;
            case "key of the settings":
                GameConfig.Instance.EnvironmentConfig.CurrentEnvironment!.ConfigurationKey = "no key!";
                break;
            case "load that gives up":
                DataModels.Instance.Add(new GivingUp());
                break;
            case "sign-in":
                // The handler is bound only when a scene is unloaded, and the Preloader is the
                // first. By then the steps are done, which is why this case expects Success
                // although the start breaks.
                App.Scenes.Unloaded += _ => EventBus.Instance.BindToEvent<PreloaderEvent>(_ => throw new InvalidOperationException());
                break;
        }

        Start(() => App.Scenes.Find("Error") is not null);

        // There the sign-in has begun before the failure.
        Assert.Equal(place == "sign-in", scenes.Remove("PreLogin at 15"));
        // Remove has already taken the entry of the sign-in out of the list, so the same four
        // scenes are expected in each case.
        AssertTold("The game could not start.", state);
    }

    [Fact]
    public void A_start_that_is_given_up_says_nothing()
    {
        using var backend = new OwnBackend();
        BackendAddress.Value = backend.Server.Address;

        Start(() => App.Scenes.Find<Preloader>() is not null);
        Bootstrapper.Cancel();
        // The frame rate goes back to 60 when the start has ended. The frames after it give a late
        // error scene the chance to show up.
        Finish(App.Loop.Until(() => App.Screen.TargetFrameRate == 60));
        RunFrames(3);

        Assert.Equal(BootstrapState.Cancelled, Bootstrapper.Status.CurrentState);
        // Neither "no Preloader" nor an error scene may follow: the cancelled start leaves the
        // screen as it is.
        Assert.Equal(["Start at 60", "Preloader at 15"], scenes);
        Assert.Empty(exceptions.Messages);
    }

    /// <summary>
    /// Loads the first scene and runs the loop until the condition holds. Three more frames let
    /// what has just appeared settle before a test reads it.
    /// </summary>
    private static void Start(Func<bool> isOver)
    {
        App.Scenes.Load(GameConfig.Instance.BootstrapSceneName);
        Finish(App.Loop.Until(isOver));
        RunFrames(3);
    }

    /// <summary>
    /// The words may be any part of a shown text, whereas the logged message must match as a whole.
    /// The scene list is compared completely, so an additional scene makes the test fail.
    /// </summary>
    private void AssertTold(string words, BootstrapState state = BootstrapState.Fail)
    {
        Assert.Contains(App.Scenes.FindAll<TextGraphic>(), text => text.Text.Contains(words));
        Assert.Equal(["Start at 60", "Preloader at 15", "no Preloader", "Error at 15"], scenes);
        Assert.Equal(60, App.Screen.TargetFrameRate);
        Assert.Equal(state, Bootstrapper.Status.CurrentState);
        Assert.Contains("The game could not start", exceptions.Messages);
    }

    /// <summary>
    /// Throws a cancellation that nobody has asked for, so the start can't take it for its own
    /// Cancel.
    /// </summary>
    private sealed class GivingUp : DataModelBase
    {
        protected override void OnLoad() => throw new OperationCanceledException();
    }

    /// <summary>
    /// Keeps the messages of two levels and drops the rest. An empty Messages therefore says
    /// nothing about errors or warnings.
    /// </summary>
    private sealed class ExceptionLog : ILogHandler
    {
        public List<string> Messages { get; } = [];

        public List<string> Errors { get; } = [];

        public void Write(LogLevel level, string message, Exception? exception)
        {
            if (level == LogLevel.Exception)
                Messages.Add(message);
            if (level == LogLevel.Error)
                Errors.Add(message);
        }
    }

    /// <summary>Shows a certificate that nobody has signed.</summary>
    private sealed class DoubtfulServer : IDisposable
    {
        private readonly TcpListener listener = new(IPAddress.Loopback, port: 0);
        private readonly X509Certificate2 certificate;

        public DoubtfulServer()
        {
            using var key = RSA.Create(2048);
            // Valid from yesterday until tomorrow, so that it is never refused for its dates but
            // because no authority stands behind it.
            using var signed = new CertificateRequest("CN=play.example", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1)
                .CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
            // Exported and loaded again because SslStream on Windows can't serve with the
            // short-lived key of a newly created certificate. The copy has its own key, so the two
            // above can be disposed here.
            certificate = X509CertificateLoader.LoadPkcs12(signed.Export(X509ContentType.Pkcs12), password: null);
            listener.Start();
            _ = Task.Run(Serve);
        }

        public string Address => "https://" + listener.LocalEndpoint;

        public void Dispose()
        {
            listener.Dispose();
            certificate.Dispose();
        }

        private async Task Serve()
        {
            while (true)
            {
                // Accepting stands outside the try: when Dispose closes the listener, the
                // exception ends the loop and with it the task. A refused handshake is caught
                // below, and the next client gets its turn.
                await using var line = new SslStream((await listener.AcceptTcpClientAsync()).GetStream());
                try
                {
                    await line.AuthenticateAsServerAsync(certificate);
                }
                catch (Exception e) when (e is IOException or AuthenticationException)
                {
                    // The client has gone away, as it should.
                }
            }
        }
    }

    /// <summary>Gives the same answer to everything.</summary>
    private sealed class Rubbish : IDisposable
    {
        /// <summary>
        /// HttpListener can't be asked for any free port, so the constructor tries upwards from
        /// here: if 7950 is taken, it goes on with 7951.
        /// </summary>
        private const int FirstPort = 7950;

        private readonly HttpListener listener;

        public Rubbish(string answer)
        {
            for (var port = FirstPort; ; port++)
            {
                Address = $"http://127.0.0.1:{port}";
                // A prefix must end with a slash, which Address leaves out. Each attempt needs a
                // new listener, since one whose Start has failed is not used again.
                listener = new HttpListener { Prefixes = { Address + "/" } };
                try
                {
                    listener.Start();
                    break;
                }
                catch (HttpListenerException)
                {
                    // Someone else listens there.
                }
            }

            _ = Task.Run(() => Serve(answer));
        }

        public string Address { get; }

        /// <summary>
        /// Also ends Serve, whose pending GetContextAsync throws when the listener closes.
        /// </summary>
        public void Dispose() => listener.Close();

        private async Task Serve(string answer)
        {
            while (listener.IsListening)
            {
                var call = await listener.GetContextAsync();
                // Path and method are not looked at, and the status stays 200, so only the content
                // can tell the game that this is the wrong server.
                call.Response.Close(Encoding.UTF8.GetBytes(answer), willBlock: false);
            }
        }
    }
}
