/*
 * Checks that daily goals and story tasks are given, exchanged and counted in such a way that a
 * lone player can finish them. InitializeAsync moves the fixture's clock and signs anna in before
 * each test. The tests then shape the town through Control, with lookalikes, creations, hearts,
 * deeds and sanctions, and look at the outcome through the quests service, as a player would.
 * GoalsOf gathers the daily goals of several days, while GoTo, Do and Ask lead through the tasks
 * of a story, which have to be done in their order.
 */
using LocalBackend.Tests.Creations;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Quests;

/// <summary>Whoever is given a task can do it, alone and today.</summary>
public sealed class PossibleTaskTests() : BackendFixture(new BackendSettings { GivesBonuses = false, HasSeason = true })
{
    private static readonly byte[] Picture = [1];

    // Filled by InitializeAsync, since signing in has to be awaited.
    private PlayerClient anna = null!;

    public override async Task InitializeAsync()
    {
        // Comes first, because moving the clock and signing up both need what the base sets up.
        await base.InitializeAsync();

        // From here, no season is so far away that she would have to sign in again.
        Control.AdvanceClock(new DateTimeOffset(2080, 12, 15, 12, 0, 0, TimeSpan.Zero) - Control.Now);
        anna = await Guest("anna");
    }

    [Fact]
    public async Task Goals_with_hearts_come_only_while_enough_is_left_to_love()
    {
        var berta = Control.AddLookalike(anna.ProfileId, "berta");
        List<string> looks = [.. Enumerable.Range(0, 2).Select(_ => Control.AddCreation(berta, "Looks", "Hat", Picture))];
        Control.AddCreation(anna.ProfileId, "Looks", "Mine", Picture);
        // Two looks by somebody else are too few, and her own does not count. Eight days are
        // gathered because the goals vary from day to day.
        Assert.DoesNotContain(await GoalsOf(days: 8), goal => goal.Contains("like", StringComparison.Ordinal));

        looks.Add(Control.AddCreation(berta, "Looks", "Hat", Picture));
        Assert.Equal(["random_daily_like_look"], (await GoalsOf(days: 8)).Where(goal => goal.Contains("like", StringComparison.Ordinal)));

        // Of the three looks one is now loved, which leaves two, and that is too few again.
        Control.Love(anna.ProfileId, looks[0]);
        Assert.DoesNotContain("random_daily_like_look", await GoalsOf(days: 8));
    }

    [Fact]
    public async Task Goals_with_words_come_only_to_who_may_write_today()
    {
        const string status = "random_daily_create_status";
        Assert.DoesNotContain(status, await GoalsOf(days: 8));

        Control.AllowChat(anna.ProfileId);
        Assert.Contains(status, await GoalsOf(days: 8));

        // Thirty days, so that the mute outlasts the eight days that GoalsOf lets pass.
        Control.Sanction(anna.ProfileId, "muteforminutes", TimeSpan.FromDays(30));
        Assert.DoesNotContain(status, await GoalsOf(days: 8));
    }

    [Fact]
    public async Task Whoever_is_muted_can_exchange_a_goal_with_words_even_after_the_exchange_of_the_day()
    {
        const string status = "random_daily_create_status";
        const string comment = "random_daily_comment_movie";
        Control.AllowChat(anna.ProfileId);
        Control.GiveGoals(anna.ProfileId, status, comment, "random_daily_create_look");
        // The tuple is evaluated from left to right: one exchange is left, it is used, and none
        // remains.
        Assert.Equal((1, 200, 0), (await SwapsLeft(), await Swap("random_daily_create_look"), await SwapsLeft()));
        Assert.Equal(409, await Swap(status));

        Control.Sanction(anna.ProfileId, "muteforminutes", TimeSpan.FromHours(1));

        // Muted, she cannot do the two goals with words, so each of them can still be exchanged
        // although the day's exchange is spent. After the second none is left over.
        Assert.Equal((1, 200), (await SwapsLeft(), await Swap(status)));
        Assert.Equal((1, 200, 0), (await SwapsLeft(), await Swap(comment), await SwapsLeft()));

        async Task<int> SwapsLeft() => (int)(await anna.Get("quests", $"/v2{anna.Game}/quests/replace")).Json["value"]!;

        async Task<int> Swap(string goal) => (await anna.Post("quests", $"/v2{anna.Game}/quests/replace", new JObject { ["questId"] = goal })).Status;
    }

    // The task wants three hearts, and what the town cannot offer is credited: with nothing left
    // to love progress is 3, with two creations left 1, and with five 0.
    [Theory]
    [InlineData(0, 3)]
    [InlineData(2, 1)]
    [InlineData(5, 0)]
    public async Task Whoever_has_loved_all_that_there_is_needs_no_more_for_a_story(int left, int progress)
    {
        await GoTo("little-no", day: 2);
        var berta = Control.AddLookalike(anna.ProfileId, "berta");
        for (var i = 0; i < left; i++)
            Control.AddCreation(berta, i == 0 ? "ArtBooks" : "Looks", "Hat", Picture);

        Assert.Equal(("Active", progress), await Ask("little_no_hearts", "Active"));
    }

    [Fact]
    public async Task Nobody_has_to_write_for_a_story_because_he_has_loved_all_that_there_is()
    {
        await GoTo("lost-echo", day: 4);
        Control.AddCreation(Control.AddLookalike(anna.ProfileId, "berta"), "Looks", "Hat", Picture);
        await Do("echo_purrs", "petting");

        // One look is left to love, so two of the three deeds are credited; the one heart below
        // completes the task without a word written.
        Assert.Equal(("Active", 2), await Ask("echo_answers", "Active"));
        Control.Count(anna.ProfileId, "love Looks");
        Assert.Equal(("Awarded", 3), await Ask("echo_answers", "Complete"));
    }

    [Fact]
    public async Task Shells_that_were_picked_up_before_the_task_count_from_its_first_day_on()
    {
        await GoTo("lost-echo", day: 4);
        Control.Count(anna.ProfileId, "beach_shell");
        await GoTo("lost-echo", day: 5);
        // One shell was counted on day 4 and two on day 5, before the task was accepted. A
        // progress of 2 shows that the task's first day decides, not the moment of acceptance.
        for (var shell = 0; shell < 2; shell++)
            Control.Count(anna.ProfileId, "beach_shell");

        await Do("echo_purrs", "petting");
        await Do("echo_answers", "comment Looks");

        Assert.Equal(("Active", 2), await Ask("echo_shells", "Active"));
    }

    [Fact]
    public async Task The_free_greeting_that_a_daily_goal_has_used_up_counts_for_the_story()
    {
        Control.AdvanceToSeason("night-knitter", day: 27);
        anna.Dispose();
        // A newcomer who signs up on this very day takes anna's place, and the fixture's field is
        // reused so that the helpers act for her.
        anna = await Guest("newcomer");
        // Comes before the story reaches its greetings, as when a daily goal has used it up.
        Control.Count(anna.ProfileId, "greeting");

        await Ask("knitter_thread", "Active");
        foreach (var part in (string[])["lamp", "whale", "teapot", "pot", "cat"])
            await Ask("knitter_thread_" + part, "Complete");
        // The whole can only be completed after its five parts.
        await Ask("knitter_thread", "Complete");
        await Do("knitter_tourist", "emote wave");
        await Do("knitter_juice", "buy juice");

        Assert.Equal(("Active", 1), await Ask("knitter_hellos", "Active"));
    }

    [Fact]
    public async Task Whoever_furnishes_the_home_that_he_has_makes_a_home()
    {
        // The home exists before the story begins, so saving it again below is an update of the
        // same id and not a new home.
        var home = await Save(HttpMethod.Post, "");
        await GoTo("little-no", day: 9);
        await Do("little_no_hearts", "love Looks");
        await Do("little_no_soft", "petting");
        await Do("little_no_game", "round");
        // Accepted before the save, so that the save happens while the task is active.
        await Ask("little_no_home", "Active");

        await Save(HttpMethod.Put, "/" + home);

        Assert.Equal(("Awarded", 1), await Ask("little_no_home", "Complete"));

        // POST with an empty path creates the home and PUT with its id updates it; either way the
        // answer's id is returned.
        async Task<string> Save(HttpMethod method, string path) => (string)(await anna.Upload(method, $"/v2{anna.Game}/content{path}", Records.Bson(new JObject
        {
            ["Type"] = "MyHome",
            ["PrivacyStatus"] = "Public",
            ["Resources"] = new JArray(new JObject { ["resourceType"] = "PgcV1", ["data"] = Records.Bson([]) }),
        }))).Json["id"]!;
    }

    private async Task GoTo(string season, int day)
    {
        Control.AdvanceToSeason(season, day);
        // The jump in time may outlast her access token, so she gets a new one before the next
        // call.
        await anna.RefreshGrant();
    }

    private async Task Do(string task, string deed)
    {
        await Ask(task, "Active");
        // Three deeds are enough for the tasks that are passed here; one that needed more would
        // fail the assertion below.
        for (var i = 0; i < 3; i++)
            Control.Count(anna.ProfileId, deed);
        Assert.Equal("Awarded", (await Ask(task, "Complete")).State);
    }

    // The state in the answer is the server's and can differ from the one asked for: asking for
    // "Complete" gives "Awarded" when the task is done, and a test can read the progress either
    // way.
    private async Task<(string? State, int Progress)> Ask(string task, string state)
    {
        var quest = (await anna.Put("quests", $"/v2{anna.Game}/quests/{task}/state", new JObject { ["state"] = state })).Json["quest"]!;
        return ((string?)quest["state"], (int)quest["progress"]!);
    }

    // Leaves the clock the given number of days later, which callers must allow for. Tokens are
    // renewed daily, and a goal that comes on several days appears once.
    private async Task<HashSet<string>> GoalsOf(int days)
    {
        HashSet<string> goals = [];
        for (var day = 0; day < days; day++)
        {
            Control.AdvanceClock(TimeSpan.FromDays(1));
            await anna.RefreshGrant();
            goals.UnionWith((await anna.Get("quests", $"/v2{anna.Game}/quests?questType=RandomDailyQuest")).Json["quests"]![0]!["children"]!.Select(goal => (string)goal["definitionId"]!));
        }

        return goals;
    }
}
