/*
 * Checks the JSON shape of analytics events and how QuillfenService sends them. The first tests
 * build events and look at their text or visit ids; the last one runs the service against queued
 * answers, first without a player and then signed in, and compares return values, addresses and
 * the log.
 */
using Newtonsoft.Json.Linq;
using Zephra.Analytics;

namespace Zephra.Tests;

public sealed class AnalyticsEventTests : IDisposable
{
    private readonly AnalyticsFixture analytics = new();

    public void Dispose() => analytics.Dispose();

    [Fact]
    public void An_event_is_one_flat_object_in_which_only_contexts_name_their_type()
    {
        var action = new EntityActionEvent("room", "join") { ActionSub1 = "map" };
        // The null in the list is dropped, so the mobile context ends up at index 0 below.
        action.AddContexts([null, new MobileContext { OsType = "os" }, new Unnamed { Actors = ["anna"] }]);

        var text = QuillfenEventJson.Write(action);

        // Line ends are evened out first because indented JSON may use those of the platform.
        Assert.Contains("\n  \"entity\": \"room\",", text.ReplaceLineEndings("\n"), StringComparison.Ordinal);
        var sent = JObject.Parse(text);
        // The full sorted list fails on a missing member as well as on an extra one, such as a
        // "$type" at the top level.
        Assert.Equal(
            ["action", "actionSub1", "appId", "contexts", "entity", "entitySub1", "entitySub2", "eventName", "platform", "previousSessionId", "sessionId", "source", "userDeviceId"],
            sent.Properties().Select(member => member.Name).Order(StringComparer.Ordinal));
        Assert.Equal(
            ("game", "mob", "", "", "entity_action", "client", "map"),
            (Text("appId"), Text("platform"), Text("sessionId"), Text("previousSessionId"), Text("eventName"), Text("source"), Text("actionSub1")));
        // Unset members are written as null, not left out. Text would return null in both cases,
        // so the token's type is checked.
        Assert.Equal(JTokenType.Null, sent["entitySub1"]!.Type);
        // Only the first 48 characters are compared, which end just after osVersion; further
        // members do not matter here.
        Assert.Equal("""{"$type":"mob_co","osType":"os","osVersion":null""", sent["contexts"]![0]!.ToString(Newtonsoft.Json.Formatting.None)[..48]);
        Assert.Equal("""{"$type":"Unnamed","actors":["anna"]}""", sent["contexts"]![1]!.ToString(Newtonsoft.Json.Formatting.None));

        string? Text(string name) => (string?)sent[name];
    }

    [Fact]
    public void The_first_event_after_five_idle_minutes_begins_a_new_visit_and_names_the_last_one()
    {
        AnalyticsFixture.SignIn();
        var first = new SessionStartClientEvent().SessionId;
        analytics.Wait(301);
        // Creating the event is what begins the new visit, since nothing else happens after the
        // 301 seconds.
        var later = new SessionEndEvent(SessionEndType.LOGOUT);

        Assert.NotEqual(first, later.SessionId);
        Assert.Equal(first, later.PreviousSessionId);
    }

    /// <summary>
    /// A local time gets the "Z" without being converted: 07:08 stays 07:08, and 45 milliseconds
    /// become .045.
    /// </summary>
    [Fact]
    public void Dates_are_written_as_they_are_given() => Assert.Equal(
        "2024-03-05T07:08:09.045Z", DateString.ConvertDateTimeToDateString(new DateTime(2024, 3, 5, 7, 8, 9, 45, DateTimeKind.Local)));

    [Fact]
    public void Without_a_player_only_some_events_are_sent_and_those_anonymously()
    {
        var service = new QuillfenService();
        // Three answers suffice for six calls, as two events are skipped without a player and the
        // unknown one fails before any request.
        analytics.Servers.Answer(204).Answer(204).Answer(400, "bad");

        // A skipped event returns 1 like a sent one, so a caller does not keep it for another try.
        Assert.Equal(1, Finish(service.SendEvent(new FeatureUsageEvent("shop", 3))));
        Assert.Equal(1, Finish(service.SendEvent(new UnknownEvent())));
        Assert.Empty(analytics.Servers.Sent);
        Assert.Equal(1, Finish(service.SendEvent(new PathEvent("login", "a", "b", "client"))));

        AnalyticsFixture.SignIn();
        Assert.Equal(1, Finish(service.SendEvent(new FeatureUsageEvent("shop", 3))));
        // The 400 yields 0 and a log entry instead of an exception.
        Assert.Equal(0, Finish(service.SendEvent(new QuestEvent("intro", 1, "walk"))));
        Assert.Equal("Invalid quillfen event type UnknownEvent", Assert.Throws<ServiceException>(() => Finish(service.SendEvent(new UnknownEvent()))).Message);

        Assert.Equal(
            ["https://analytics/v1/quillfen/anon/events/user-path-event", "https://analytics/v1/quillfen/events/feature-usage-event", "https://analytics/v1/quillfen/events/quest-event"],
            analytics.Servers.Urls);
        Assert.Equal("Bearer access", analytics.Servers.Sent[1].RequestHeaders["Authorization"]);
        Assert.Contains("Failed to send quillfen event: bad for event QuestEvent", analytics.Log.Errors);
    }

    private sealed class Unnamed : QuillfenBaseContext
    {
        public string[] Actors { get; init; } = [];
    }

    private sealed class UnknownEvent() : QuillfenBaseEvent("unknown");
}
