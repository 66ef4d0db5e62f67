/*
 * Checks the tracker from its set-up to the sent request: which contexts it adds, when its
 * configuration takes effect, what it makes of pauses and page messages, and how it picks a share
 * of players. The configuration is an asset, so tests replace it before they first touch Tracker.
 */
using Zephra.Account;
using Zephra.Analytics;

namespace Zephra.Tests;

public sealed class QuillfenTrackerTests : IDisposable
{
    private readonly AnalyticsFixture analytics = new();

    private static QuillfenTracker Tracker => QuillfenTracker.Instance!;

    public void Dispose() => analytics.Dispose();

    [Fact]
    public void An_event_says_whose_it_is_behind_what_it_came_with()
    {
        QuillfenInitializationSetup.Initialize();
        // Applies to the quest event only, which is why that one carries mob_co twice and the room
        // event once.
        ContextToEventLinker.AddLink("quest", () => new MobileContext());
        var action = new EntityActionEvent("room", "join");
        action.AddContexts([new ContextZephraProfile()]);
        Tracker.Send(action);

        AnalyticsFixture.SignIn();
        DataModels.Get<UserSession>().Login = new Login { LoginName = "GB|anna" };
        Tracker.Send(new QuestEvent("intro", 1, "walk"));

        // The event's own context comes first and the tracker's follow; lo_co appears once there
        // is a login.
        Assert.Equal([["pr_co", "mob_co"], ["lo_co", "mob_co", "mob_co"]], analytics.Sent.Select(AnalyticsFixture.ContextsOf));
    }

    [Fact]
    public void Pauses_are_reported_to_the_collector_that_the_backend_names()
    {
        analytics.Assets.IsSlow = true;
        analytics.Assets.Assets["quillfen_config"] = new TextAsset("""{"EmitterUrl": "https://elsewhere", "IsAnalyticsActive": false}""");
        // Reading the property is enough to create the tracker, which then waits for its slow
        // configuration.
        _ = Tracker;
        App.Lifecycle.SetPaused(true);
        Assert.Empty(analytics.Servers.Sent);

        analytics.Assets.Deliver();
        App.Loop.Step(0.1);
        App.Lifecycle.SetPaused(false);
        // Only the last two changes are sent. The pause from before the configuration arrived is
        // dropped, not delayed.
        App.Lifecycle.SetPaused(true);

        // The address comes from service discovery, not from EmitterUrl in the configuration.
        Assert.All(analytics.Servers.Urls, url => Assert.StartsWith("https://quillfen_analytics_collector:443/", url, StringComparison.Ordinal));
        Assert.Equal([false, true], analytics.Sent.Select(sent => (bool)sent["interrupt"]!));
        Assert.Empty(analytics.Assets.InUse);
    }

    [Fact]
    public void A_page_that_hosts_the_game_can_report_too()
    {
        Tracker.Initialize();
        AnalyticsFixture.SignIn();
        var page = ExternalBridge.Instance;

        // EventData is JSON inside a JSON string, hence the escaped quotes. Losing focus alone
        // sends nothing; the visibility change does.
        page.OnMessageReceived("""{"EventName": "OnBrowserVisibilityHidden", "EventData": "{\"websession\": \"focus\"}"}""");
        page.OnMessageReceived("""{"EventName": "OnBrowserVisibilityHidden", "EventData": "{\"websession\": \"visibilitychange\"}"}""");
        // One message becomes two events, one for each time.
        page.OnMessageReceived("""{"EventName": "loadingTimes", "EventData": "{\"clickTime\": \"12\", \"loadTime\": \"34\"}"}""");

        Assert.Equal(
            [("session_status_client", null, null), ("entity_action", "play", "12"), ("entity_action", "game_load", "34")],
            analytics.Sent.Select(sent => ((string?)sent["eventName"], (string?)sent["action"], (string?)sent["entitySub1"])));
    }

    [Fact]
    public void A_share_of_the_players_can_stand_for_all()
    {
        analytics.Assets.Assets["quillfen_config"] = new TextAsset("""{"thresholds": [{"Key": "walk", "Value": 30}]}""");

        QuillfenTracker.SetSubjectByProfileId("000004d2-0000-0000-0000-000000000000");
        // The profile id decides whether a player falls within the 30 set for "walk". This one
        // does not, the next one does, and "run", which has no threshold, passes.
        Assert.Equal((false, true), (Tracker.IsAboveThreshold("walk"), Tracker.IsAboveThreshold("run")));
        QuillfenTracker.SetSubjectByProfileId("fffffff9-ffff-ffff-0000-000000000000");
        Assert.True(Tracker.IsAboveThreshold("walk"));
    }
}
