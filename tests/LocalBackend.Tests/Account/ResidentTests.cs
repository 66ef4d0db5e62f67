/*
 * Checks the residents, the profiles a server brings along when HasResidents is set: what they
 * publish, how they answer friend and sweetheart requests, and what becomes new as days pass. Each
 * test starts a server, connects one or two players and reads lists over the same endpoints a
 * client uses. Moving the clock makes residents' replies and new works due. Replies to requests
 * may arrive a little later in real time, so those tests then poll. Local functions in each test
 * turn the JSON answers into titles, owners or ids.
 */
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Account;

public sealed class ResidentTests
{
    [Fact]
    public async Task Each_country_has_residents_who_speak_its_language_accept_friends_are_always_there_and_let_nobody_in()
    {
        await using var server = await LocalBackendServer.StartAsync(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true } });
        using var anna = await PlayerClient.Registered(server, "anna");
        using var hans = await PlayerClient.Connect(server);
        await hans.SignUp("hans", "secret", region: "DE");
        await hans.LogIn("DE|hans", "secret");

        var (british, german) = (await Statuses(anna), await Statuses(hans));
        // Hans and Anna come from different countries and each sees twelve statuses. No owner
        // appears in both lists, so these are separate residents and not one group translated.
        Assert.Equal((12, 12), (british.Count, german.Count));
        Assert.Contains("The town's frog expert. I wish for rain.", british.Keys);
        Assert.Contains("Der Froschexperte dieser Stadt. Ich wünsche mir Regen.", german.Keys);
        Assert.Empty(british.Values.Intersect(german.Values));
        Assert.Equal(400, (await anna.PasswordGrant("GB|Miro7", "")).Status);
        Assert.False((bool)(await hans.SignUp("Miro7", "secret", region: "DE"))["success"]!);
        var found = await FriendRequests.Search(anna, "ha");
        // Real players come first, even from another country. The one further hit must be among
        // the British residents, as Anna is not shown those of Hans's country.
        Assert.Equal([hans.ProfileId], found[..1]);
        Assert.Contains(Assert.Single(found[1..]), british.Values);

        var miro = british["The town's frog expert. I wish for rain."];
        await anna.Post("profilerelationships", $"/v2/profiles/{anna.ProfileId}/relationships/requests", new JObject { ["profileIdOfTarget"] = miro });
        // The request must not be answered at once; the reply falls due when the clock has moved
        // 21 seconds.
        Assert.DoesNotContain(miro, await Friends());
        server.Control.AdvanceClock(TimeSpan.FromSeconds(21));
        // Moving the clock makes the reply due but does not wait for it, so this polls for up to
        // 100 * 50 ms, about five seconds, and the check after the loop decides.
        for (var tries = 0; tries < 100 && !(await Friends()).Contains(miro); tries++)
            await Task.Delay(50);
        Assert.Contains(miro, await Friends());
        await using var presence = await PresenceLine.Open(server, anna, "run");
        presence.Expect("11");
        // Takes off a message that is already there, so that the next one of this kind is the news
        // about the label.
        presence.Expect("100");

        await anna.Post("profilerelationships", $"/v3/profiles/{anna.ProfileId}/relationships/{miro}/labels/requests", new JObject { ["labelResourceIdentifier"] = "sweetHearts" });
        server.Control.AdvanceClock(TimeSpan.FromSeconds(21));
        // "is var" matches whatever comes and serves to name the message, so that both fields are
        // read from one. A second call of Expect would take the next message instead.
        Assert.Equal(("labelRequestAcceptedEvent", miro), presence.Expect("100") is var news ? ((string?)news["eventName"], (string?)news["profileId"]) : default);
        presence.Expect("100");
        await presence.Send("107", PresenceLine.Message("107", new[] { miro }));
        Assert.Equal("town", (string?)Assert.Single(presence.Expect("41"))["status"]);

        // Asks the server anew on each call, which the polling above needs.
        async Task<IEnumerable<string>> Friends() =>
            (await anna.Query("edgerelationships", "query GetAllRelationships { relationships }", []))["relationships"]!["nodes"]!.Select(node => (string)node["profileId"]!);

        // Maps each status text to the id of its owner. ToDictionary throws on a repeated key, so
        // this also demands that no two residents of a country say the same.
        static async Task<Dictionary<string, string>> Statuses(PlayerClient player) =>
            (await player.Query("edgeugc", "query GetRecentUGCs", new JObject { ["contentType"] = "WAYD", ["pageSize"] = 50 }))["recentUgcs"]!["entries"]!
                .ToDictionary(entry => (string)entry["title"]!, entry => (string)entry["owner"]!);
    }

    [Fact]
    public async Task Each_friend_becomes_a_residents_sweetheart_and_sees_only_himself_there()
    {
        await using var server = await LocalBackendServer.StartAsync(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true } });
        using var anna = await PlayerClient.Registered(server, "anna");
        using var berta = await PlayerClient.Registered(server, "berta");
        // Anna and Berta are the two registered players, so the first other id belongs to a
        // resident.
        var carl = server.Control.ProfileIds.First(id => id != anna.ProfileId && id != berta.ProfileId);
        foreach (var player in (PlayerClient[])[anna, berta])
        {
            // Made friends directly through Control, so just the sweetheart request has to wait
            // for an answer.
            server.Control.Befriend(player.ProfileId, carl);
            await player.Post("profilerelationships", $"/v3/profiles/{player.ProfileId}/relationships/{carl}/labels/requests", new JObject { ["labelResourceIdentifier"] = "sweetHearts" });
            server.Control.AdvanceClock(TimeSpan.FromSeconds(21));
            for (var tries = 0; tries < 100 && (await Sweethearts(player, player.ProfileId)).Length == 0; tries++)
                await Task.Delay(50);
        }

        // Two lists are joined: the player's own must hold the resident, and the resident's, seen
        // by the same player, must hold that player alone. Berta must therefore not find Anna
        // there, although both are his sweethearts.
        foreach (var player in (PlayerClient[])[anna, berta])
            Assert.Equal([carl, player.ProfileId], [.. await Sweethearts(player, player.ProfileId), .. await Sweethearts(player, carl)]);

        // "of" names whose list is read, "asker" who reads it; the resident's list differs by
        // asker.
        async Task<string[]> Sweethearts(PlayerClient asker, string of) =>
            [.. (await asker.Get("profilerelationships", $"/v3/profiles/{of}/relationships/labels/{server.Settings.GameId}")).Json.Select(friend => (string)friend["profileId"]!)];
    }

    [Fact]
    public async Task Each_day_may_bring_something_new_that_is_listed_first_and_that_friends_of_its_maker_hear_of()
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true, GivesBonuses = false } });
        using var anna = await PlayerClient.Registered(server, "anna");
        Assert.Equal("No trace of my sock", (await Newest("ArtBooks")).Title);
        // Just the owner is kept: Kofi is found through a title of his, as ids are not known
        // beforehand.
        var (_, kofi) = await Newest("Looks", "The rocket left without me");
        // The friendship has to exist before the day passes, since news of a work goes to friends
        // of its maker.
        server.Control.Befriend(anna.ProfileId, kofi);
        await using var socket = await PresenceLine.Open(server, anna, "a");
        socket.Expect("11");

        await DaysPass(1);

        var news = socket.Expect("100");
        Assert.Equal(("pgcCreatedEvent", kofi), ((string?)news["eventName"], (string?)news["profileId"]));
        Assert.Equal(("First the medal, then the race", kofi), await Newest("Looks"));

        // This is day 41. The list of homes has a new first entry and holds twelve.
        await DaysPass(40);
        Assert.Equal(("Nine chairs for one frog", 12), ((await Newest("MyHome")).Title, (await Recent("MyHome")).Count()));
        Assert.Equal("The town's second fastest skater. The fastest is a snail.", (await Newest("WAYD", of: kofi)).Title);

        // The pet is absent on day 41 and listed by day 121, after two more steps of 40 days.
        Assert.DoesNotContain("pet_sock_caterpillar", await Pets());
        await DaysPass(40);
        await DaysPass(40);
        Assert.Contains("pet_sock_caterpillar", await Pets());

        async Task<string> Pets() => (await anna.Get("shopinventory", $"/v1/shops/11/listings")).Text;

        // The grant is renewed after the clock has moved, so the calls that follow carry a token
        // issued on the new day.
        async Task DaysPass(int days)
        {
            server.Control.AdvanceClock(TimeSpan.FromDays(days));
            await anna.RefreshGrant();
        }

        async Task<JToken> Recent(string type) =>
            (await anna.Query("edgeugc", "query GetRecentUGCs", new JObject { ["contentType"] = type, ["pageSize"] = 50 }))["recentUgcs"]!["entries"]!;

        // Relies on the list being sorted newest first. An omitted title or owner is compared with
        // itself and so matches each entry; First throws if nothing fits.
        async Task<(string Title, string Owner)> Newest(string type, string? title = null, string? of = null) => (await Recent(type))
            .Select(entry => ((string)entry["title"]!, (string)entry["owner"]!)).First(entry => entry.Item1 == (title ?? entry.Item1) && entry.Item2 == (of ?? entry.Item2));
    }

    [Fact]
    public async Task A_festival_brings_a_work_on_each_of_its_first_days()
    {
        await using var server = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasResidents = true } });
        // Moves to noon on a fixed day, so the outcome does not depend on when the test runs. It
        // comes before the sign-up, so Anna's account does not have to live through the jump.
        server.Control.AdvanceClock(new DateTimeOffset(2080, 10, 1, 12, 0, 0, TimeSpan.Zero) - server.Control.Now);
        using var anna = await PlayerClient.Guest(server, "anna");

        // 1 October plus 24 days is 25 October, when a new work must head both lists.
        server.Control.AdvanceClock(TimeSpan.FromDays(24));
        await anna.LogIn("GB|anna", "secret");

        Assert.Equal(("Which ghost is me?", "I am dressed up as a girl"), (await Newest("ArtBooks"), await Newest("Looks")));

        async Task<string> Newest(string type) =>
            (string)(await anna.Query("edgeugc", "query GetRecentUGCs", new JObject { ["contentType"] = type, ["pageSize"] = 1 }))["recentUgcs"]!["entries"]![0]!["title"]!;
    }

    [Fact]
    public async Task What_residents_have_made_is_read_in_each_language_and_is_among_the_best_but_after_a_month_not_of_the_week()
    {
        await using var server = await LocalBackendServer.StartAsync(new LocalBackendOptions { Settings = new BackendSettings { HasResidents = true } });
        using var anna = await PlayerClient.Connect(server);
        using var hans = await PlayerClient.Connect(server);
        await anna.SignUp("anna", "secret", region: "GB");
        await hans.SignUp("hans", "secret", region: "DE");
        // After 30 days the works have their reactions and comments, and those from the start are
        // older than a week.
        server.Control.AdvanceClock(TimeSpan.FromDays(30));
        await anna.LogIn("GB|anna", "secret");
        await hans.LogIn("DE|hans", "secret");

        Assert.Contains("Good night, planets! 9 1", await Best(anna, "ArtBooks"));
        Assert.Contains("Gute Nacht, Planeten! 9 1", await Best(hans, "ArtBooks"));
        Assert.Contains("Pirat am Sonntag 9 1", await Best(hans, "Looks"));
        // The same kind of list cut to a week: a look with 7 reactions is in it, while the pirate
        // with 9, whose German twin is among the best of all time, has dropped out.
        var ofTheWeek = await Best(anna, "Looks", "WEEKLY");
        Assert.Contains("Bzz... bzz... atchoo! 7 1", ofTheWeek);
        Assert.DoesNotContain("Pirate on a Sunday 9 1", ofTheWeek);

        static async Task<IEnumerable<string>> Best(PlayerClient player, string type, string scope = "ALL_TIME")
        {
            var answer = await player.Query("edgeugc", "query GetTopUGCs", new JObject { ["contentType"] = type, ["timeScope"] = scope, ["pageSize"] = 50 });
            // Makes one text of title, count of the first reaction and number of comments, such as
            // "Pirat am Sonntag 9 1". Expected texts must change together with any of the three.
            return answer["topUgcs"]!["entries"]!.Select(entry => $"{entry["title"]} {entry["reactions"]![0]!["count"]} {entry["commentCount"]}");
        }
    }
}
