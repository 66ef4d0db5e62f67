/*
 * Sends reports through the game's analytics handlers and reads them back from the local backend
 * that received them. The constructor sets up only what reporting needs, around a player who is
 * already signed in: injector, event bus, configuration, assets and the two Quillfen setups. Each
 * test triggers some use and takes the reports one at a time with Next. Since Next goes strictly
 * by arrival, a test has to take each report, and an unexpected one makes the following check
 * fail.
 */
using EndToEnd.Net;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Vyx2.Analytics;
using Vyx2.Rooms;
using Vyx2.Shops;
using Zephra.Account;
using Zephra.Analytics;
using Zephra.Assets;
using Zephra.Core;
using Zephra.Shops;
using Zephra.Social;
using Zephra.UI;

namespace EndToEnd.Analytics;

/// <summary>What the game reports arrives at the local backend, which keeps it.</summary>
public sealed class AnalyticsTests : IDisposable
{
    private readonly SignedInPlayer player = new("Anna");
    /// <summary>
    /// How many reports Next has taken, which is also the index of the one it takes next.
    /// </summary>
    private int seen;

    public AnalyticsTests()
    {
        // The injector is filled before Managers draws on it, and the assets are ready before the
        // Quillfen setups run at the end.
        var injector = ServiceLocator.GetInstance<IInjector>();
        injector.Register<IDeviceInfo, DeviceInfo>();
        injector.Register<IEventBus>(new EventBus(injector));
        injector.Register<IConfigProvider>(new ConfigProvider(new ConfigRepository()));
        Managers.SetupInjections(injector);
        Managers.AssetManager = AssetManagerFactory.CreateDefault();
        Finish(Managers.AssetManager.InitializeAsync(GameConfig.Instance.AssetManager!, CancellationToken.None));
        Controllers.RegisterWithType(typeof(AnalyticsController), new AnalyticsController());
        EventBus.Instance.Subscribe<AnalyticsEventHandler>();
        QuillfenInitializationSetup.Initialize();
        QuillfenVYX2Setup.Initialize();
    }

    public void Dispose()
    {
        // A failure inside the server might not show in the client, so it is asked for after each
        // test.
        Assert.Empty(player.Backend.Control.UnexpectedFailures);
        player.Dispose();
    }

    [Fact]
    public void A_visit_is_reported_from_its_begin_to_its_end()
    {
        EventBus.Instance.Publish(new AnalyticsEvent(AnalyticsEventType.SEND_SESSION_START));
        Assert.Equal("session_start_client", (string?)Next("session-start-event")["eventName"]);

        Managers.AnalyticsPathManager.StartPath(QuillfenPathConstants.PATH_VIP, "map", QuillfenPathConstants.CLIENT_SOURCE_GAME);
        Assert.Equal("path_start", (string?)Next("user-path-event")["origin"]);
        QuillfenPathEventHandler.SendCurrencyGatePathShopToVIP("hard");
        var step = Next("user-path-event");
        // The step starts where the path began: "map" was given to StartPath and comes back as the
        // origin.
        Assert.Equal(("map", "not_enough_diamonds_popup"), ((string?)step["origin"], (string?)step["destination"]));

        // Pauses are not reported before the tracker has read its settings, which the answers above do not wait for.
        Finish(App.Loop.Until(() => QuillfenTracker.Instance!.IsAboveThreshold("")));
        App.Lifecycle.SetPaused(true);
        var status = Next("tp2");
        Assert.True((bool)status["interrupt"]!);
        // Both kinds of report carry the same session, which is what ties them together.
        Assert.Equal((string?)step["sessionId"], (string?)status["sessionId"]);

        // Without a login the session id is sent as an empty text and not left out.
        player.Session.ClearIsLoggedIn();
        QuillfenPathEventHandler.SendVipGatePathShopToVIP();
        Assert.Equal("", (string?)Next("user-path-event")["sessionId"]);
    }

    [Fact]
    public void The_use_of_a_feature_names_the_player_whom_it_was_about()
    {
        var friend = new Profile("friend");
        // Feature names are matched without regard to case. The second start names the same
        // feature and must not replace the first, whose friend and level are expected in the
        // report.
        QuillfenFeatureUsageHandler.FeatureUsageStarted("Profile_Popup", "other_profile", "", "pop_up", profileInteraction: friend, profileInteractionLevel: "7");
        QuillfenFeatureUsageHandler.FeatureUsageStarted("profile_popup", "Other_Profile", null, "pop_up");
        QuillfenFeatureUsageHandler.FeatureUsageStarted("a_name_that_is_much_too_long", "", null, "pop_up");
        // Time spent is cut to whole seconds: 2.9 is reported as 2, not 3.
        App.Loop.Step(2.9);
        QuillfenFeatureUsageHandler.FeatureUsageFinished("PROFILE_POPUP");

        var use = Next("feature-usage-event");
        // Names arrive in lower case, and the empty second detail arrives as null.
        Assert.Equal(("profile_popup", 2, "other_profile", null), ((string?)use["feature"], (int)use["timeSpent"]!, (string?)use["featureSub1"], (string?)use["featureSub2"]));
        // The friend was made from an id alone, so the relation is "Undefined" and the expiry is
        // the earliest date there is.
        Assert.Equal(
            ("friend", "7", "Undefined", "0001-01-01T00:00:00.000Z"),
            (In(use, "vyx2_ui_co", "profileId"), In(use, "vyx2_ui_co", "level"), In(use, "vyx2_ui_co", "relation"), In(use, "vyx2_ui_co", "vipExpiry")));
        Assert.Equal((player.ProfileId, "hd"), (In(use, "pr_co", "profileId"), In(use, "vyx2_co", "assetType")));

        // Set beforehand, as ItemPurchased takes no such argument but reports it as actionSub1.
        QuillfenPurchaseActionHandler.ActionSub1 = "shop_button";
        QuillfenPurchaseActionHandler.ItemPurchased(new ItemRelation(new ItemDescription())
        {
            Listing = new ItemListing { ItemId = "Hat", ShopId = "3", Price = new ListingPrice { Currency = "soft", SalesPrice = 120.9m } },
        });
        // The price of 120.9 is cut to "120" and counted as soft currency, so the hard currency is
        // "0". The item "Hat" is reported as "hat".
        var purchase = Next("entity-action-event");
        Assert.Equal(
            ("content", "purchase", "hat", "3", "shop_button", "120", "0"),
            ((string?)purchase["entity"], (string?)purchase["action"], (string?)purchase["entitySub1"], (string?)purchase["entitySub2"], (string?)purchase["actionSub1"],
                In(purchase, "vyx2_vc_tran_co", "softCurrencyOut"), In(purchase, "vyx2_vc_tran_co", "hardCurrencyOut")));
        // The friend belonged to the use that has ended and must not stick to later reports.
        Assert.Null(In(purchase, "vyx2_ui_co", "profileId"));
    }

    [Fact]
    public void A_new_room_ends_what_was_in_use_but_not_what_brought_the_player_there()
    {
        App.Scenes.Source = new EmptyScenes();
        // The room's name is taken from the last request to join, and turns up at the end as the
        // detail of the use of "chatroom".
        LastChatRoomRequest.Value = new JoinChatRoomRequest { ResourceName = "beach" };
        QuillfenFeatureUsageHandler.FeatureUsageStarted("map", "", null, "pop_up");
        // Two uses run at once. The change to MovieStudio ends "map", but "studio" was announced
        // with willChangeScene and lives through that one change. The next change, to ChatRoom,
        // ends it too.
        QuillfenFeatureUsageHandler.FeatureUsageStarted("studio", "movies", "editor", "full_screen", willChangeScene: true);

        Finish(Managers.SceneManager.ChangeTo("MovieStudio", CancellationToken.None));
        Assert.Equal("map", (string?)Next("feature-usage-event")["feature"]);
        Finish(Managers.SceneManager.ChangeTo("ChatRoom", CancellationToken.None));
        Assert.Equal("studio", (string?)Next("feature-usage-event")["feature"]);
        // The test never started this use; entering the room did.
        QuillfenFeatureUsageHandler.FeatureUsageFinished("chatroom");
        Assert.Equal("beach", (string?)Next("feature-usage-event")["featureSub1"]);
    }

    /// <summary>A member of one of the event's contexts.</summary>
    private static string? In(JObject sent, string context, string member) =>
        (string?)sent["contexts"]!.SingleOrDefault(found => (string?)found["$type"] == context)?[member];

    /// <summary>Waits for one more report, and checks where it went.</summary>
    private JObject Next(string subjectEnd)
    {
        var reports = player.Backend.Control.Reports;
        // Reports arrive from the server while the loop runs, so the count is read again at each
        // turn.
        Finish(App.Loop.Until(() => reports.Count > seen));
        var report = reports.ElementAt(seen++);
        Assert.EndsWith(subjectEnd, report.Subject, StringComparison.Ordinal);
        // Json.NET would otherwise turn texts that look like dates into dates, and
        // 0001-01-01T00:00:00.000Z would not come back as it was sent.
        return JsonConvert.DeserializeObject<JObject>(report.Body, new JsonSerializerSettings { DateParseHandling = DateParseHandling.None })!;
    }

    /// <summary>
    /// Scenes of one object with a context, so that a change of scene needs no content.
    /// </summary>
    private sealed class EmptyScenes : ISceneSource
    {
        public IReadOnlyList<string> Names => ["MovieStudio", "ChatRoom"];

        public void Build(string name) => new SceneObject(name).AddComponent<Context>();
    }

    private sealed class Context : SceneContextBase;
}
