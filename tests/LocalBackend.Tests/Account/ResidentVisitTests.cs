/*
 * Tests how residents visit a player's creations: when they leave hearts and comments, how many
 * come, and what they say. The fixture starts a backend for each test, and InitializeAsync moves
 * it to a fixed hour and registers Anna. A test then shows works, usually opens a presence line so
 * that Anna counts as being there, and calls Pass, which moves the clock and lets residents visit.
 * HeartsOf and CommentsOn read the outcome as Anna would see it. Visits depend on elapsed time and
 * on earlier visits, so the order and size of the steps are part of each test.
 */
using LocalBackend.Tests.Creations;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Account;

public sealed class ResidentVisitTests() : BackendFixture(new BackendSettings { HasResidents = true, GivesBonuses = false })
{
    private static readonly byte[] Picture = [1];

    // Set in InitializeAsync, which runs before each test; xUnit makes a new instance of the class
    // per test, so no player is shared.
    private PlayerClient anna = null!;

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        // Midnight of today plus 33 hours is nine o'clock tomorrow. At 14:00 the clock moves 19
        // hours, at 23:00 just 10, so it goes forward from any hour and tests that count visits
        // per day start at the same time.
        Control.AdvanceClock(Control.Now.Date.AddHours(33) - Control.Now.UtcDateTime);
        anna = await Registered("anna");
    }

    [Fact]
    public async Task A_lone_maker_has_her_first_heart_while_she_is_still_there_and_a_comment_by_the_next_day()
    {
        await using var presence = await PresenceLine.Open(Backend, anna, "run");
        presence.Expect("11");
        var (page, secret) = (Show("ArtBooks"), Show("ArtBooks"));
        // Two works are shown alike and one is then made private; it must still have no heart at
        // the end.
        await anna.Upload(HttpMethod.Put, $"/v2{anna.Game}/content/{secret}", Records.Bson(new JObject { ["PrivacyStatus"] = "Private" }));
        // Two minutes after the showing it is still too early for a visit.
        await Pass(minutes: 2);
        Assert.Equal(0, await HeartsOf(page));

        // She only stands there.
        Control.AdvanceClock(TimeSpan.FromMinutes(2));
        // Pass is avoided here because it calls for visits itself. The clock moves and the client
        // sends a ping as an idle game does, and that must be enough to bring the resident.
        await presence.Send("500", PresenceLine.Message("500", new { pingId = 1, lastPingDelay = 7 }));
        presence.Expect("501");
        var (reward, comment) = (presence.Expect("100"), presence.Expect("100"));
        // Other news may come between the heart and the comment, so messages are skipped until the
        // comment arrives.
        while ((string?)comment["eventName"] != "commentCreatedEvent")
            comment = presence.Expect("100");
        Assert.Equal(("reaction_ArtBooks", page), ((string?)reward["rewardId"], (string?)reward["collect"]!["contentId"]));
        // The comment must come from the same resident who gave the heart.
        Assert.Equal((page, (string?)reward["sourceProfileId"]), ((string?)comment["threadId"], (string?)comment["authorProfileId"]));
        Assert.Equal(1, await HeartsOf(page));

        for (var hour = 0; hour < 40; hour++)
            await Pass(minutes: 60);
        // Over 40 hours a few more hearts are added but no second comment, and the private work
        // gets neither visit nor heart.
        Assert.InRange(await HeartsOf(page), 2, 4);
        Assert.Single(await CommentsOn(page));
        Assert.Equal(0, await HeartsOf(secret));
    }

    [Fact]
    public async Task Residents_wait_for_a_player_who_is_away_and_leave_their_places_to_other_players()
    {
        var (loved, old) = (Show("Looks"), Show("Looks"));
        // Nobody is connected yet, so an hour passes without a visit.
        await Pass(minutes: 60);
        Assert.Equal(0, await HeartsOf(old));

        foreach (var name in (string[])["berta", "carl", "dora", "emil"])
            Control.Love(Control.AddLookalike(anna.ProfileId, name), loved);
        await using var presence = await PresenceLine.Open(Backend, anna, "run");
        presence.Expect("11");
        await Pass(minutes: 2);
        // The four hearts on "loved" are those of the four players, so residents left it to them
        // and went to "old". Two minutes suffice now because both works have been on show for over
        // an hour.
        Assert.Equal((4, 1), (await HeartsOf(loved), await HeartsOf(old)));

        // With her and a fifth friend more play than a room holds beside residents.
        Control.AddLookalike(anna.ProfileId, "fanny");
        var late = Show("Looks");
        // With six players the new look still has no heart after 23 hours.
        await Pass(minutes: 23 * 60);
        Assert.Equal((0, 1), (await HeartsOf(late), await HeartsOf(old)));
        // Residents are held back but do not stay away for good: within 30 more hours, 53 in all,
        // the look gets its one heart, and "old" gets no second one.
        for (var hour = 0; hour < 30; hour++)
            await Pass(minutes: 60);
        Assert.Equal((1, 1), (await HeartsOf(late), await HeartsOf(old)));
    }

    [Fact]
    public async Task However_much_is_shown_six_come_in_a_day_to_the_newest_first_and_nobody_repeats_a_thing_while_there_is_something_new()
    {
        await using var presence = await PresenceLine.Open(Backend, anna, "run");
        presence.Expect("11");
        List<string> works = [];
        foreach (var type in (string[])["Looks", "Movies", "ArtBooks", "Looks", "Movies", "ArtBooks", "Looks", "Movies"])
        {
            works.Add(Show(type));
            // One second between works makes it certain which is the newest.
            Control.AdvanceClock(TimeSpan.FromSeconds(1));
        }

        await Pass(minutes: 4);
        Assert.Equal(1, await HeartsOf(works[^1]));
        // Eight minutes in there is still one heart in all, so the next visitor keeps a distance
        // from the first.
        await Pass(minutes: 4);
        Assert.Equal(1, await HeartsOfAll());
        // Another two hours in steps of six minutes offer 20 chances, and the total stops at six
        // although two works are still without a heart.
        for (var i = 0; i < 20; i++)
            await Pass(minutes: 6);
        Assert.Equal(6, await HeartsOfAll());

        for (var day = 0; day < 25; day++)
        {
            works.Add(Show(day % 3 == 0 ? "ArtBooks" : "Looks"));
            // Eight steps of three hours make one day, with one new work on each of the 25 days.
            for (var i = 0; i < 8; i++)
                await Pass(minutes: 3 * 60);
        }

        List<string> said = [];
        foreach (var work in works)
            said.AddRange(await CommentsOn(work));
        // There are 8 + 25 = 33 works. At least 25 different comments must have been read on them,
        // so residents may repeat themselves only rarely.
        Assert.InRange(said.Distinct().Count(), 25, works.Count);
        // A brace in a comment would be a placeholder that was not filled in.
        Assert.DoesNotContain(said, text => text.Contains('{', StringComparison.Ordinal));

        async Task<int> HeartsOfAll()
        {
            var sum = 0;
            foreach (var work in works)
                sum += await HeartsOf(work);
            return sum;
        }
    }

    [Fact]
    public async Task A_friend_comes_first_whatever_he_likes_nobody_comes_across_a_block_and_numbers_in_comments_are_true()
    {
        var residents = (await anna.Query("edgeugc", "query GetRecentUGCs", new JObject { ["contentType"] = "WAYD", ["pageSize"] = 50 }))["recentUgcs"]!["entries"]!
            .ToDictionary(entry => (string)entry["title"]!, entry => (string)entry["owner"]!);
        // The baker is recognised by her status text; blocking all others leaves her as the one
        // resident who can come.
        var baker = residents["The town's bun baker. The burnt ones are mine."];
        foreach (var other in residents.Values.Where(id => id != baker))
            Control.Block(anna.ProfileId, other);
        // Anna has to own the sticker that ShowPage places on its pages.
        Control.GrantItem(anna.ProfileId, "sticker_sun");
        await using var presence = await PresenceLine.Open(Backend, anna, "run");
        presence.Expect("11");

        // The baker likes looks and homes.
        var first = await ShowPage(stickers: 5);
        await Pass(minutes: 6);
        // A page is not among the things the baker likes and she is no friend yet, so nobody
        // comes. The friendship alone changes that for the pages below.
        Assert.Equal(0, await HeartsOf(first));
        Control.Befriend(anna.ProfileId, baker);

        List<string> said = [];
        // The fourth page is the first with five stickers since the friendship, and there the
        // comment with the number appears. The sixth has five as well, but that sentence has been
        // used, so the second oldest is repeated.
        foreach (var stickers in (int[])[2, 2, 2, 5, 2, 5])
        {
            var page = await ShowPage(stickers);
            await Pass(minutes: 6);
            said.AddRange(await CommentsOn(page));
        }

        // Compares the whole list in order, so a page without a comment, or with two, also fails.
        Assert.Equal(
            [
                "I was looking at your page. My buns are charcoal now. Never mind!",
                "I am back! I had a bun for you. But it was a long way.",
                "I come here while my dough rises. By now it fills the kitchen.",
                "I ate a bun for each of your 5 stickers. I need a nap.",

                // She has said all that fits, so the player reads the oldest words again.
                "I was looking at your page. My buns are charcoal now. Never mind!",
                "I am back! I had a bun for you. But it was a long way.",
            ],
            said);
    }

    [Fact]
    public async Task Who_plays_an_hour_each_day_and_furnishes_her_home_anew_reads_a_comment_on_it_each_time()
    {
        await using var presence = await PresenceLine.Open(Backend, anna, "run");
        presence.Expect("11");
        var home = Show("MyHome");

        for (var day = 1; day <= 20; day++)
        {
            await anna.Upload(HttpMethod.Put, $"/v2{anna.Game}/content/{home}", Records.Bson(new JObject { ["Title"] = $"Day {day}" }));
            await Pass(minutes: 60);
            // One home gathers one comment per day because its title changes daily; after day 3
            // there must be exactly three.
            Assert.Equal(day, (await CommentsOn(home)).Count());
            // Together with the hour above this fills 24 hours, so she plays at the same time each
            // day.
            await Pass(minutes: 23 * 60);
        }
    }

    // Adds the work through Control without an upload, which is enough where its content does not
    // matter. Returns its id.
    private string Show(string type) => Control.AddCreation(anna.ProfileId, type, "Mine", Picture);

    // Uploads a real page, because a comment may count the stickers on it. For 5 the content is a
    // JSON array of five objects, stored as UTF-8 bytes in a BSON record, which itself lies inside
    // the BSON of the upload.
    private async Task<string> ShowPage(int stickers)
    {
        var content = new JArray(Enumerable.Range(0, stickers).Select(_ => new JObject { ["GraphicsKey"] = "sticker_sun" })).ToString();
        var answer = await anna.Upload(HttpMethod.Post, $"/v2{anna.Game}/content", Records.Bson(new JObject
        {
            ["Type"] = "ArtBooks",
            ["PrivacyStatus"] = "Public",
            ["Resources"] = new JArray(new JObject
            {
                ["data"] = Records.Bson(new JObject { ["Content"] = System.Text.Encoding.UTF8.GetBytes(content) }),
                ["resourceType"] = "PgcV1",
            }),
        }));
        Assert.Equal(200, answer.Status);
        return (string)answer.Json["id"]!;
    }

    // Residents are let in once per call, however many minutes pass. A test that expects several
    // visits therefore takes many small steps instead of one long one.
    private async Task Pass(int minutes)
    {
        Control.AdvanceClock(TimeSpan.FromMinutes(minutes));
        await anna.RefreshGrant();
        Control.LetResidentsVisit();
    }

    // Adds up the counts of all kinds of reaction; a work without any gives 0.
    private async Task<int> HeartsOf(string work) =>
        (await anna.Get("profilereactions", $"/v1/reactions/sources/profilegeneratedcontent/entities/{work}")).Json.Sum(reaction => (int)reaction["count"]!);

    // Reads up to 50 comments, more than any test here leaves on one work.
    private async Task<IEnumerable<string>> CommentsOn(string work) =>
        (await anna.Query("edgecomments", "query GetComments", new JObject { ["threadId"] = work, ["entityType"] = "UGC", ["pageSize"] = 50 }))["comments"]!["comments"]!
            .Select(comment => (string)comment["text"]!);
}
