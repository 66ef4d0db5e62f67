/*
 * Checks the handlers for web addresses, quitting and overlays by executing them directly. The
 * runtime is built on a headless platform, which records the addresses it is asked to open.
 * Listeners on the bus note each event together with the state at that moment, and so prove the
 * order of the steps inside a handler. Handlers and tests meet in shared state such as App.Input,
 * DataModels and Controllers.
 */
using Engine.Input;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Net;
using Zephra.Startup;
using Zephra.UI;

namespace Zephra.Tests.Core;

public sealed class ApplicationEventTests : IDisposable
{
    private readonly HeadlessPlatform platform = new();
    private readonly Runtime runtime;
    private readonly RecordingLog log;
    private readonly EventBus bus;

    public ApplicationEventTests()
    {
        runtime = new Runtime(new RuntimeOptions { Platform = platform });
        log = RecordingLog.Install();
        bus = new EventBus();
    }

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData("https://news/today", true)]
    [InlineData("http://127.0.0.1/terms", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("mailto:someone@home", false)]
    [InlineData("notes.txt", false)]
    [InlineData(null, false)]
    public void Only_pages_of_the_web_are_opened(string? address, bool isOpened)
    {
        // Opening needs a press by the player. Without this one, the refused addresses would pass
        // the test for the wrong reason.
        App.Input.FeedButton(0, down: true);
        new URLEventHandler().Execute(new URLEvent(URLEventType.OPEN_URL, address));
        Assert.Equal(isOpened ? 1 : 0, platform.OpenedUrls.Count);
    }

    [Fact]
    public void Each_click_or_key_opens_one_page()
    {
        // The first round has no press, so the index of a round equals the presses so far. Round 0
        // opens nothing, the click in round 1 makes it one page, Enter two and the touch three.
        Action[] presses = [() => { }, () => App.Input.FeedButton(0, down: true), () => App.Input.FeedKey(Key.Enter, down: true), () => App.Input.FeedTouch(0, TouchPhase.Began, default)];
        foreach (var (i, press) in presses.Index())
        {
            press();
            // Three requests follow each press, and only one may use it up.
            for (var again = 0; again < 3; again++)
                new URLEventHandler().Execute(new URLEvent(URLEventType.OPEN_URL, $"https://news/{again}"));
            Assert.Equal(i, platform.OpenedUrls.Count);
        }
    }

    [Fact]
    public void A_program_that_quits_says_so_before_the_player_is_signed_out_and_leaves_no_room_open()
    {
        var session = DataModels.Get<UserSession>();
        session.Token = new TokenInfo { AccessToken = "token" };
        var room = MultiplayerConnections.Instance.Create<Room>("room");
        var told = new List<(string, bool)>();
        // Asks the session while the event is being heard, which shows whether the player was
        // still signed in then.
        bus.BindToEvent<AnalyticsEvent>(e => told.Add((e.Type.ToString(), session.IsLoggedIn())));
        bus.BindToEvent<PresenceEvent>(e => told.Add((e.Type.ToString(), session.IsLoggedIn())));

        new AppEventHandler().Execute(new AppEvent(AppEventType.APPLICATION_QUIT, focus: false));

        // The list fixes the order as well: first the analytics event, then the disconnect, both
        // before the sign-out.
        Assert.Equal([("SEND_SESSION_QUIT", true), ("DISCONNECT", true)], told);
        Assert.Equal((false, true), (session.IsLoggedIn(), room.IsClosed));
    }

    [Fact]
    public void Whoever_hears_of_an_overlay_still_sees_the_count_from_before()
    {
        var controller = new OverlayTrackingController();
        // Registered so that the handler works on this controller, whose count the listener reads.
        Controllers.RegisterWithType(typeof(OverlayTrackingController), controller);
        var counts = new List<(OverlayEventType, int)>();
        bus.BindToEvent<OverlayEvent>(e => counts.Add((e.Type, controller.CurrentOverlays)));

        var handler = new OverlayEventHandler();
        handler.Execute(new OverlayEvent(OverlayEventType.OVERLAY_ADDED, isVisible: true));
        handler.Execute(new OverlayEvent(OverlayEventType.OVERLAY_REMOVED, isVisible: true));

        // The event goes out before the count changes: the first overlay is announced at 0, and
        // its removal at 1.
        Assert.Equal([(OverlayEventType.OVERLAY_ON, 0), (OverlayEventType.OVERLAY_OFF, 1)], counts);
        Assert.Equal(0, controller.CurrentOverlays);
        // A further Initialize is reported as an error, and Single shows that nothing before it
        // logged one.
        controller.Initialize();
        Assert.Contains("twice", log.Errors.Single());
    }

    /// <summary>
    /// Remembers that it was disposed, which is how the test sees that quitting closed it. Messages
    /// sent to it are dropped.
    /// </summary>
    private sealed class Room : IMultiplayerConnection
    {
        public bool IsClosed { get; private set; }

        public string Id { get; private set; } = "";

        public void Initialize(string id) => Id = id;

        public void Send(ISocketMessage message)
        {
        }

        public bool IsConnected() => true;

        public bool ContainsUser(string? profileId) => false;

        public void Dispose() => IsClosed = true;
    }
}
