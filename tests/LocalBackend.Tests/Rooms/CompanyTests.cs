/*
 * Checks the residents, the characters that the backend plays itself, as human players meet them
 * in rooms and in quiz games. Most tests start a server with HasResidents, let one or more players
 * in through Visitor or Contestant, and compare who is there with what Control knows. Time in the
 * rooms stands still until a test calls AdvanceClock, and the messages that follow are then read
 * from the player's connection. Message codes such as 7103 and 20000 are compared as plain text,
 * so a change of the protocol has to be repeated here.
 */
using LocalBackend.Tests.MiniGames;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Rooms;

public sealed class CompanyTests
{
    [Fact]
    public async Task Residents_stroll_through_the_plaza_and_hide_nobody_until_enough_players_are_there()
    {
        await using var backend = await LocalBackendServer.StartAsync(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true } });
        await using var anna = await Visitor.Enter(backend, "anna");
        // The answer leaves out the one who asks, so these are the residents alone.
        var residents = (await anna.Ask("avt:getall"))["avatars"]!.Select(avatar => (int)avatar["ownerSessionId"]!).ToArray();
        Assert.Equal(3, residents.Distinct().Count());

        for (var steps = 0; steps < 12; steps++)
        {
            backend.Control.AdvanceClock(TimeSpan.FromSeconds(15));
            // HeardUntil gives back what was heard up to the first message with one of the codes,
            // so the step is its last element.
            var (code, step) = (await anna.HeardUntil("7103", "7106"))[^1];
            Assert.Contains((int)step["sessionId"]!, residents);
            // A walk must end outside a square of 2 to each side of the origin: (1.5, 3) passes,
            // (1.5, -1) does not. The other code is not checked for a position.
            if (code == "7103")
                Assert.True(Math.Abs((double)step["position"]!["x"]!) > 2 || Math.Abs((double)step["position"]!["z"]!) > 2, "He stands in front of Anna.");
        }

        // Five guests enter at the same time. With them the room has enough players, and the list
        // must hold exactly these five and no resident any more.
        var others = await Task.WhenAll(Enumerable.Range(0, 5).Select(i => Visitor.Enter(backend, "guest" + i, asGuest: true)));
        Assert.Equal(others.Select(other => other.SessionId).Order(), (await anna.Ask("avt:getall"))["avatars"]!.Select(avatar => (int)avatar["ownerSessionId"]!).Order());
        foreach (var other in others)
            await other.DisposeAsync();
        // Looked at after the guests have left, so that errors while leaving are found too.
        Assert.Empty(backend.Control.UnexpectedFailures);
    }

    [Theory]
    [InlineData("chatv2:send", "{ message: 'Hi, I am new here' }", "wave")]
    [InlineData("7006", "{ emote: 'dance', looping: true }", "dance")]
    public async Task A_resident_waves_back_to_who_says_hi_and_dances_along(string message, string content, string answer)
    {
        await using var backend = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true } });
        await using var anna = await Visitor.Enter(backend, "anna");
        // Lets one ordinary step pass first, so that the resident is already under way when Anna
        // speaks.
        await ATimeForAStep();
        await anna.Send(message, content);
        // Empties what has arrived so far. The next step that is read is then one that came after
        // her message.
        await anna.Heard();

        Assert.Equal(answer, (string?)(await ATimeForAStep())["emote"]);

        // If he walked on at once, nobody would see his answer.
        await Task.Delay(400);
        // Heard returns what is new since the last reading, so the answer itself is not in it.
        Assert.DoesNotContain(await anna.Heard(), step => step.Code is "7103" or "7106");

        async Task<JToken> ATimeForAStep()
        {
            backend.Control.AdvanceClock(TimeSpan.FromSeconds(20));
            return (await anna.HeardUntil("7103", "7106"))[^1].Content;
        }
    }

    [Fact]
    public async Task Whoever_has_two_statuses_left_to_love_meets_those_who_wrote_them()
    {
        await using var backend = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true } });
        var client = await PlayerClient.Registered(backend, "anna");
        var statuses = backend.Control.ProfileIds.SelectMany(id => backend.Control.CreationsOf(id).Where(work => work.Type == "WAYD").Select(work => (Author: id, work.Id))).ToArray();
        // Two authors, not two statuses: one author may have written several, and all of his stay
        // unloved.
        var authors = statuses.Select(status => status.Author).Distinct().Take(2).ToArray();
        foreach (var status in statuses.Where(status => !authors.Contains(status.Author)))
            backend.Control.Love(client.ProfileId, status.Id);

        // Given before she enters, because the company is looked at as it was found on entering.
        backend.Control.GiveGoals(client.ProfileId, "random_daily_like_status");
        await using var visitor = await Visitor.Enter(backend, client, "basic_plaza");
        // Both authors must be there. Others may be there as well.
        Assert.Empty(authors.Except(visitor.Found));
    }

    [Fact]
    public async Task Whoever_has_two_homes_left_to_love_meets_those_who_live_there_and_each_visit_counts_once_a_day()
    {
        const string Hearts = "random_daily_like_home", Visits = "random_daily_visit_home";
        await using var backend = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true, GivesBonuses = false } });
        var client = await PlayerClient.Registered(backend, "anna");
        var anna = client.ProfileId;
        backend.Control.RaiseTo(anna, level: 4);
        var homes = backend.Control.ProfileIds.SelectMany(id => backend.Control.CreationsOf(id).Where(work => work.Type == "MyHome").Select(work => (Host: id, work.Id))).ToArray();
        // The homes at 0, 1 and 2 are used by position below, and the rest must be enough to leave
        // exactly two unloved.
        Assert.Equal(11, homes.Length);
        foreach (var home in homes[2..])
            backend.Control.Love(anna, home.Id);

        backend.Control.GiveGoals(anna, Hearts, Visits);
        await using var visitor = await Visitor.Enter(backend, client, "basic_plaza");
        Assert.Empty(homes[..2].Select(home => home.Host).Except(visitor.Found));

        // Each pair is a home and the total expected after the visit. The second visit to the
        // first home and the one to an unknown home leave it at 1. A home that she already loves
        // still counts and makes 2, and the last one makes 3.
        foreach (var (home, visits) in new[] { (homes[0].Id, 1), (homes[0].Id, 1), ("nowhere", 1), (homes[2].Id, 2), (homes[1].Id, 3) })
            Assert.Equal(visits, await Visit(home));

        // Now a single home is left to love, too few for the goal. It is drawn by chance, so ten
        // days are looked at and not just one.
        backend.Control.Love(anna, homes[0].Id);
        for (var day = 0; day < 10; day++)
        {
            backend.Control.AdvanceClock(TimeSpan.FromDays(1));
            await client.RefreshGrant();
            Assert.DoesNotContain(Hearts, (await client.Get("quests", $"/v2{client.Game}/quests?questType=RandomDailyQuest")).Text);
        }

        backend.Control.GiveGoals(anna, Visits);
        // The same home counts again on a later day: the limit is for a day and not for good.
        Assert.Equal(1, await Visit(homes[0].Id));

        // The occasion tells the backend which home was visited, and the answer is the progress so
        // far.
        async Task<int> Visit(string home) =>
            (int)(await client.Put("quests", $"/v2{client.Game}/quests/{Visits}/progress", new JObject { ["progress"] = 1, ["occasion"] = home })).Json["progress"]!;
    }

    [Fact]
    public async Task Each_player_meets_the_residents_of_his_own_country()
    {
        await using var backend = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true } });
        await using var anna = await Visitor.Enter(backend, "anna");
        await using var hans = await Visitor.Enter(backend, "hans", asGuest: true, region: "DE");

        // Lives is false for Anna whatever her culture, so she must be the one exception among
        // those whom Hans finds.
        Assert.Equal(anna.Client.ProfileId, Assert.Single(hans.Found, id => !Lives(id, "de-DE")));
        Assert.All(anna.Found, id => Assert.True(Lives(id, "en-GB")));

        // Hans greets a resident of his own country, whom Anna does not meet under that identity.
        // She must still hear of it, with a number for the receiver that her client can use.
        await hans.Client.Persisted("SendGreetings", new JObject { ["greetingType"] = "Autograph", ["receiverProfileId"] = hans.Found.First(id => id != anna.Client.ProfileId) });
        var greeting = (await anna.HeardUntil("avt:auto"))[^1].Content;
        Assert.True((int)greeting["senderSessionId"]! == hans.SessionId && (int)greeting["receiverSessionId"]! > 0, greeting.ToString());

        bool Lives(string id, string culture) => (string?)hans.Client.Query("edgerelationships", "query GetProfiles", new JObject { ["profileIds"] = new JArray(id) })
            .Result["profiles"]![0]!["culture"] == culture && id != anna.Client.ProfileId;
    }

    [Fact]
    public async Task In_games_too_each_player_meets_the_residents_he_knows_and_none_whom_he_has_blocked()
    {
        await using var backend = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true, GamePace = 4 } });
        using var anna = await PlayerClient.Registered(backend, "anna");
        using var hans = await PlayerClient.Guest(backend, "hans", region: "DE");
        await using var first = await Contestant.Join(backend, anna, "quiz");
        var resident = await first.Hears("20000");
        var (second, others) = await Enter();

        // The seat is matched by its session number, which both players share. The profile is the
        // one that Hans sees there.
        var known = (string)others.Single(other => (int)other["sessionId"]! == (int)resident["sessionId"]!)["profileId"]!;
        Assert.Equal("de-DE", (string?)(await hans.Query("edgerelationships", "query GetProfiles", new JObject { ["profileIds"] = new JArray(known) }))["profiles"]![0]!["culture"]);

        backend.Control.Block(hans.ProfileId, known);
        // The message about Hans himself is skipped. For Anna the resident leaves the very seat
        // that he took.
        Assert.Equal(resident["sessionId"], (await first.Hears("20090", left => (string?)left["profileId"] != hans.ProfileId))["sessionId"]);
        await second.Hears("20090", left => (string?)left["profileId"] == known);
        // The seat is filled again, and not with the one whom Hans has blocked.
        Assert.NotEqual(known, (string?)(await second.Hears("20000"))["profileId"]);

        // When he comes in again, two residents sit there, or the second one is still on his way.
        await second.DisposeAsync();
        (second, others) = await Enter();
        // The variable has been given a new connection, and the first was closed by hand. This
        // makes sure that the second is closed too.
        await using var again = second;
        // Anna and two residents make three. If one resident is missing from the list, his arrival
        // is awaited.
        JToken[] all = others.Length == 3 ? others : [.. others, await again.Hears("20000")];
        Assert.Equal(3, all.Length);
        Assert.DoesNotContain(known, all.Select(other => (string)other["profileId"]!));

        async Task<(Contestant Hans, JToken[] Others)> Enter()
        {
            var entered = await Contestant.Connect(hans, (string)(await Contestant.Reserve(backend, hans, "quiz")).Json["hostUrl"]!);
            await entered.Says("1000");
            return (entered, [.. (await entered.Hears("2000"))["otherUsers"]!]);
        }
    }

    [Fact]
    public async Task Whoever_is_seen_in_the_town_plays_no_quiz_meanwhile()
    {
        await using var backend = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true, GamePace = 4 } });
        using var ben = await PlayerClient.Guest(backend, "benny");
        HashSet<string> seen = [];
        List<Visitor> visitors = [];
        foreach (var (name, level) in new[] { ("anna", "basic_plaza"), ("berta", "basic_beach"), ("clara", "basic_forest") })
        {
            visitors.Add(await Visitor.Enter(backend, name, level: level));
            // Add returns false for somebody seen before, so this also checks that no resident is
            // in two places at once.
            Assert.All(visitors[^1].Found, resident => Assert.True(seen.Add(resident)));
        }

        await using var contestant = await Contestant.Join(backend, ben, "quiz");
        for (var guests = 0; guests < 3; guests++)
            Assert.DoesNotContain((string)(await contestant.Hears("20000"))["profileId"]!, seen);
        // The visitors stay until the quiz has been filled, since the residents count as seen only
        // while somebody is there to see them.
        foreach (var visitor in visitors)
            await visitor.DisposeAsync();
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    public async Task Residents_leave_time_to_invite_a_friend_who_is_online_until_he_has_come(bool isOnline, bool comes)
    {
        // Counts how often the game has asked for its delay. The test has no other sign that the
        // game has taken further turns.
        var looks = 0;
        await using var backend = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true, GameDelay = Look } });
        using var anna = await PlayerClient.Registered(backend, "anna");
        using var ben = await PlayerClient.Registered(backend, "benny");
        backend.Control.Befriend(anna.ProfileId, ben.ProfileId);
        // An open line is what makes the friend count as online. Without it the residents need not
        // wait for him.
        await using var presence = isOnline ? await PresenceLine.Open(backend, ben, "run") : null;
        presence?.Expect("11");
        await using var contestant = await Contestant.Join(backend, anna, "quiz");

        // The time for friends begins with the game's next turn, in which it looks at the clock a few times.
        for (var before = looks; looks < before + 10;)
            await Task.Delay(20);

        // For a friend who is offline these five seconds are enough, and the last line of the test
        // expects a resident without further time. For one who is online it is too early.
        backend.Control.AdvanceClock(TimeSpan.FromSeconds(5));
        if (isOnline)
        {
            await Task.Delay(200);
            Assert.DoesNotContain("20000", contestant.HasHeard());
        }

        await using var friend = comes ? await Contestant.Join(backend, ben, "quiz") : null;
        // Takes the friend's own arrival out of the way, so that the message awaited at the end is
        // a resident's.
        if (comes)
            await contestant.Hears("20000", player => (string?)player["profileId"] == ben.ProfileId);
        // Gives the game some turns to notice the friend before the clock moves again.
        for (var before = looks; looks < before + 10;)
            await Task.Delay(20);
        // With the friend there, residents come after 5 + 4 = 9 seconds at the latest; if he stays
        // away, after 5 + 6 = 11. The shorter span shows that his coming ends the wait.
        if (isOnline)
            backend.Control.AdvanceClock(TimeSpan.FromSeconds(comes ? 4 : 6));
        await contestant.Hears("20000");

        TimeSpan Look()
        {
            // The game calls this from other threads than the test's, so the count is raised
            // atomically. The delay of zero lets the game go on at once.
            Interlocked.Increment(ref looks);
            return TimeSpan.Zero;
        }
    }
}
