/*
 * Follows friendships through the backend: search, request, answer, block, withdrawal, parental
 * consent and the events a request sends, with a test on seen achievements besides. Every test
 * starts with anna and berta registered and unrelated. Requests go through FriendRequests or
 * straight to the routes, and ListsOf then tells from a player's own view which kinds of
 * relationship exist. Control sets up what players cannot do themselves, such as moving the clock.
 */
using System.Collections.Concurrent;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Social;

public sealed class FriendTests : BackendFixture
{
    private PlayerClient anna = null!;
    private PlayerClient berta = null!;

    /// <summary>
    /// xUnit makes a new instance for each test and runs this first, so the two fields are set
    /// before a test body uses them.
    /// </summary>
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        anna = await Registered("anna");
        berta = await Registered("berta");
    }

    /// <summary>
    /// "%n" must find nobody, as the percent sign is no wildcard; otherwise it would match anna.
    /// "øJV " shows that case and a trailing space do not matter, and "ire" must find İrem, whose
    /// dotted capital a plain comparison ignoring case does not equate with i.
    /// </summary>
    [Theory]
    [InlineData("an", 1)]
    [InlineData("%n", 0)]
    [InlineData("øJV ", 1)]
    [InlineData("ILS", 1)]
    [InlineData("ire", 1)]
    public async Task Players_are_found_by_how_their_names_begin(string start, int count)
    {
        await Guest("Øjvind");
        await Guest("Ilse");
        await Guest("İrem");

        Assert.Equal(count, (await FriendRequests.Search(anna, start)).Length);
    }

    [Fact]
    public async Task Two_players_become_friends_and_part_again()
    {
        Assert.Equal(204, await FriendRequests.Ask(anna, berta));
        // Asking again while the request waits is answered like the first time and changes
        // nothing.
        Assert.Equal(204, await FriendRequests.Ask(anna, berta));
        Assert.Equal(["requestsOut"], await ListsOf(anna));
        Assert.Equal(["requestsIn"], await ListsOf(berta));

        Assert.Equal(204, await FriendRequests.Answer(berta, anna, "approved"));
        // The first approval used the request up, so a second finds none (404), and asking someone
        // who is already a friend conflicts (409).
        Assert.Equal(404, await FriendRequests.Answer(berta, anna, "approved"));
        Assert.Equal(409, await FriendRequests.Ask(berta, anna));
        Assert.Equal(["relationships"], await ListsOf(anna));
        Assert.Equal(["relationships"], await ListsOf(berta));
        // The batch route returns those of the given ids that are related to anna; the unknown
        // "nobody" is left out without an error.
        var among = await anna.Post("profilerelationships", $"/v3/profiles/{anna.ProfileId}/relationships/batch", new JArray("nobody", berta.ProfileId));
        Assert.Equal(berta.ProfileId, (string?)Assert.Single(among.Json)["profileId"]);

        Assert.Equal(204, (await berta.Send(HttpMethod.Delete, "profilerelationships", $"/v2/profiles/{berta.ProfileId}/relationships/{anna.ProfileId}")).Status);
        // Berta ended the friendship, yet the list checked is anna's: one side is enough to end it
        // for both.
        Assert.Empty(await ListsOf(anna));
    }

    [Fact]
    public async Task Who_asks_back_has_accepted_and_who_is_blocked_cannot_ask()
    {
        await FriendRequests.Ask(anna, berta);
        // Anna's request is still open, so berta's own request counts as her consent and no answer
        // is needed.
        await FriendRequests.Ask(berta, anna);
        Assert.Equal(["relationships"], await ListsOf(anna));

        var clara = await Guest("clara");
        await FriendRequests.Ask(anna, clara);
        Assert.Equal(204, (await clara.Post("profilerelationships", $"/v3/profiles/{clara.ProfileId}/relationships/blocked/", new JObject { ["profileId"] = anna.ProfileId })).Status);
        // The block also removes anna's waiting request, or "requestsIn" would be listed here too.
        Assert.Equal(["blocked"], await ListsOf(clara));
        // "relationships" is the friendship with berta from above, "blockedBy" comes from clara.
        Assert.Equal(["relationships", "blockedBy"], await ListsOf(anna));
        Assert.Equal(403, await FriendRequests.Ask(anna, clara));

        Assert.Equal(204, (await clara.Send(HttpMethod.Delete, "profilerelationships", $"/v2/profiles/{clara.ProfileId}/relationships/blocked/{anna.ProfileId}")).Status);
        Assert.Equal(204, await FriendRequests.Ask(anna, clara));
        Assert.Equal(204, await FriendRequests.Answer(clara, anna, "rejected"));
        Assert.Empty(await ListsOf(clara));
    }

    [Fact]
    public async Task Nobody_asks_the_same_player_and_takes_it_back_all_day()
    {
        List<int> answers = [];
        // With no request there is nothing to withdraw. These five tries get 404 and must not
        // count towards the limit, as three withdrawals still succeed below.
        for (var time = 0; time < 5; time++)
            answers.Add(await Withdraw());
        // The fourth withdrawal is refused with 429, so that request stays. The fifth Ask then
        // merely repeats it and still gets 204, and the request is left with berta at the end.
        for (var time = 0; time < 5; time++)
        {
            Assert.Equal(204, await FriendRequests.Ask(anna, berta));
            answers.Add(await Withdraw());
        }

        Assert.Equal([404, 404, 404, 404, 404, 204, 204, 204, 429, 429], answers);
        Assert.Equal(["requestsIn"], await ListsOf(berta));

        async Task<int> Withdraw() =>
            (await anna.Send(HttpMethod.Delete, "profilerelationships", $"/v2/profiles/{anna.ProfileId}/relationships/requests/{berta.ProfileId}")).Status;
    }

    [Fact]
    public async Task A_request_that_is_taken_back_and_made_again_rings_once_a_day()
    {
        await using var socket = await PresenceLine.Open(Backend, berta, "run");
        socket.Expect("11");
        // The listener adds messages while the test is reading them, hence a concurrent queue.
        var news = new ConcurrentQueue<JToken>();
        socket.Listen(message => news.Enqueue(message["messageContent"]!));

        await AskAndWithdraw();
        await AskAndWithdraw();
        // Both requests were reported, but the second was marked as repeated, so it rang once. A
        // day later the third rings again, which gives (3, 2).
        Assert.Equal((2, 1), await Heard());
        Control.AdvanceClock(TimeSpan.FromDays(1));
        await anna.RefreshGrant();
        await AskAndWithdraw();
        Assert.Equal((3, 2), await Heard());

        async Task AskAndWithdraw()
        {
            Assert.Equal(204, await FriendRequests.Ask(anna, berta));
            await anna.Send(HttpMethod.Delete, "profilerelationships", $"/v2/profiles/{anna.ProfileId}/relationships/requests/{berta.ProfileId}");
        }

        // Grants a coin as a marker and waits until its balance event arrives. Events sent earlier
        // on the same line have then been received too, so the counts are complete without a fixed
        // pause. A ring is a request event that is not marked as repeated.
        async Task<(int Requests, int Rings)> Heard()
        {
            var known = Of("balanceChangedEvent").Count();
            Control.Grant(berta.ProfileId, "soft", 1);
            while (Of("balanceChangedEvent").Count() == known)
                await Task.Delay(10);
            return (Of("relationshipRequestCreatedEvent").Count(), Of("relationshipRequestCreatedEvent").Count(content => !(bool)content["isRepeated"]!));
        }

        // The filter runs anew at each enumeration, so the loop above sees messages that came in
        // meanwhile.
        IEnumerable<JToken> Of(string name) => news.Where(content => (string?)content["eventName"] == name);
    }

    [Fact]
    public async Task A_child_ties_herself_to_nobody_before_her_parents_have_agreed()
    {
        var child = await Guest("child");
        // The year is reckoned from the server's clock, so the child is eight or nine whatever the
        // date of the run.
        await child.Persisted("PrivacyUpdateYearOfBirth", new JObject { ["yob"] = Control.Now.Year - 9 });
        await child.Persisted("PrivacyUpdateMonthOfBirth", new JObject { ["mob"] = 5 });
        await child.Persisted("PrivacySubmitParentEmail", new JObject { ["parentEmail"] = "parent@example.org" });
        Control.Register(child.ProfileId);
        await FriendRequests.Ask(anna, child);
        var sweetheart = new JObject { ["labelResourceIdentifier"] = "sweetHearts" };

        Assert.Equal((403, 403), (await FriendRequests.Answer(child, anna, "approved"), await FriendRequests.Ask(child, anna)));
        Control.Befriend(anna.ProfileId, berta.ProfileId);
        // Friendship is set up through Control because a label request to a stranger is refused
        // with 403 as well; this way the refusal below comes from the missing consent.
        Control.Befriend(child.ProfileId, berta.ProfileId);
        Assert.Equal(403, (await child.Post("profilerelationships", $"/v3/profiles/{child.ProfileId}/relationships/{berta.ProfileId}/labels/requests", sweetheart)).Status);

        Control.AcceptTermsAsParent(child.ProfileId);
        // The same answer that got 403 now passes: anna's request has waited all the while.
        Assert.Equal(204, await FriendRequests.Answer(child, anna, "approved"));
    }

    [Fact]
    public async Task Nobody_befriends_himself_a_stranger_or_in_the_name_of_others()
    {
        Assert.Equal(422, await FriendRequests.Ask(anna, anna));
        Assert.Equal(404, (await anna.Post("profilerelationships", $"/v2/profiles/{anna.ProfileId}/relationships/requests", new JObject { ["profileIdOfTarget"] = "nobody" })).Status);

        await FriendRequests.Ask(anna, berta);
        // This is the address berta would use to approve, but anna sends it. The request has to
        // exist first, so that the refusal is about the sender and not about a missing request.
        var forged = await anna.Put("profilerelationships", $"/v2/profiles/{anna.ProfileId}/relationships/requests/{berta.ProfileId}", new JObject { ["state"] = "approved" });
        Assert.Equal(403, forged.Status);
    }

    [Fact]
    public async Task An_achievement_is_new_until_the_player_has_seen_it()
    {
        var path = $"/v1/profiles/{anna.ProfileId}/entities/{Backend.Settings.GameId}/achievements";
        Control.GrantAchievement(anna.ProfileId, "FirstMovie");

        Assert.Equal(403, (await berta.Put("profileachievements", path + "/FirstMovie", new JObject { ["seen"] = true })).Status);
        // Berta may read anna's achievements though she may not mark them. The entry is found by
        // its whole text, so the test does not depend on which property holds the name.
        Assert.False((bool)(await berta.Get("profileachievements", path)).Json["achievements"]!.Single(achievement => achievement.ToString().Contains("FirstMovie"))["seen"]!);

        Assert.Equal(204, (await anna.Put("profileachievements", path + "/FirstMovie", new JObject { ["seen"] = true })).Status);
        Assert.True((bool)(await anna.Get("profileachievements", path)).Json["achievements"]!.Single(achievement => achievement.ToString().Contains("FirstMovie"))["seen"]!);
        Assert.Equal(404, (await anna.Put("profileachievements", path + "/Other", new JObject { ["seen"] = true })).Status);
    }

    /// <summary>The lists of relationships that are not empty.</summary>
    private static async Task<string[]> ListsOf(PlayerClient player)
    {
        var lists = await player.Query("edgerelationships", "query GetAllRelationships($profileId: String!, $gameId: String!){ relationships {} }", []);
        // Names come in the order of the answer, and the tests compare them in that order. A list
        // tells that there is at least one entry, not how many.
        return [.. ((JObject)lists).Properties().Where(list => list.Value["nodes"]!.Any()).Select(list => list.Name)];
    }
}
