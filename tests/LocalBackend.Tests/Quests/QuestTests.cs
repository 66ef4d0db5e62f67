/*
 * Checks quests as a player's client uses them: daily goals, random goals, the tour, the quest for
 * friends and the tasks of a season. Control moves the clock and plants deeds, items and creations
 * directly, while the requests of anna go through the small helpers at the end, which answer with
 * a status, a state or a list of ids. Whenever the clock has jumped, a player signs in or renews
 * her grant before the next request. The season tests start a server of their own, because they
 * need HasSeason in its settings.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Quests;

public sealed class QuestTests() : BackendFixture(new BackendSettings { GivesBonuses = false })
{
    // SeasonalEventQuest is not among these types, so the helpers built on this list do not see
    // the tasks of a season.
    private const string Types = "questType=EventQuest&questType=StaticDailyQuest&questType=RandomDailyQuest";

    private PlayerClient anna = null!;

    // Worked out on each use, since anna is not there until InitializeAsync has run.
    private string Quests => $"/v2{anna.Game}/quests";

    /// <summary>Just after midnight, so that no day ends during a test.</summary>
    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        // Moves to the next midnight: at 15:20 the clock goes on by 8 hours and 40 minutes. Anna
        // enters after that, so her first day is the one that has just begun.
        Control.AdvanceClock(TimeSpan.FromDays(1) - Control.Now.UtcDateTime.TimeOfDay);
        anna = await Guest("Anna");
    }

    // The server sees each stroke by itself and the client reports it as well through Step. After
    // four of each, the goal must stand at its target of 3, neither at 4 nor at 8.
    [Fact]
    public async Task A_goal_is_counted_where_it_is_seen_paid_once_and_new_on_the_next_day()
    {
        Control.GrantItem(anna.ProfileId, "pet_cat");
        var pet = (await anna.Get("profileinventory", $"/v1{anna.Game}/inventory/items")).Json[0]!["id"];
        Assert.Equal(409, await Ask("daily_pet_pets", "Complete"));
        for (var stroke = 0; stroke < 4; stroke++)
        {
            await anna.Post("pets", $"/v1/pets/{pet}/interactions", new JObject());
            await Step("daily_pet_pets");
        }

        Assert.Equal("Active 3", await Stand("daily_pet_pets"));
        var fame = await Fame();
        // Four claims at once are all answered with 200, but the fame may grow by 80 just once. A
        // client that repeats a claim thus gets no error and no second reward.
        var claims = await Task.WhenAll(Enumerable.Range(0, 4).Select(_ => Ask("daily_pet_pets", "Complete")));

        Assert.Equal([200, 200, 200, 200], claims);
        Assert.Equal(fame + 80, await Fame());
        Assert.Equal("Awarded 3", await Stand("daily_pet_pets"));
        Control.AdvanceClock(TimeSpan.FromDays(1));
        await anna.RefreshGrant();
        Assert.Equal("Active 0", await Stand("daily_pet_pets"));
    }

    // Petting reaches its target of 3 and is left unclaimed, while the quiz goal is claimed at
    // once. So exactly one group may wait later, with a count of 1.
    [Fact]
    public async Task What_was_earned_and_not_claimed_waits_once_among_the_rewards_of_a_later_day()
    {
        for (var stroke = 0; stroke < 3; stroke++)
            Control.Count(anna.ProfileId, "petting");
        Control.Count(anna.ProfileId, "game");
        Assert.Equal(200, await Ask("daily_quiz_play", "Complete"));

        Control.AdvanceClock(TimeSpan.FromDays(2));
        await anna.RefreshGrant();
        // The second renewal on the same day must not put the earned goal among the rewards again.
        await anna.RefreshGrant();

        var waiting = Assert.Single((await anna.Get("profilecollects", $"/v3{anna.Game}/collects")).Json);
        Assert.Equal("1 unclaimed_goals", $"{waiting["count"]} {waiting["collectType"]}");
        Assert.Equal("Active 0", await Stand("daily_pet_pets"));
    }

    [Fact]
    public async Task Of_the_random_goals_three_are_chosen_one_can_be_swapped_and_all_are_paid_together()
    {
        // Some of the goals are only given where there is something to love.
        var berta = Control.AddLookalike(anna.ProfileId, "Berta");
        // Makes nine creations, three of each type, by somebody other than anna.
        foreach (var type in Enumerable.Repeat((string[])["Looks", "ArtBooks", "Movies"], 3).SelectMany(types => types))
            Control.AddCreation(berta, type, "Hers", [1]);

        var chosen = await Chosen();
        Assert.Equal(3, chosen.Distinct().Count());
        // Asking again on the same day must give the same goals in the same order.
        Assert.Equal(chosen, await Chosen());

        var swap = new JObject { ["questId"] = chosen[1] };
        // The value is the number of swaps left. The new goal takes the place of the old one, here
        // the middle one. After that the old id is unknown (404), and a second swap is refused
        // (409) because the one swap is used up.
        Assert.Equal(1, (await anna.Get("quests", Quests + "/replace")).Json["value"]);
        var other = (string)(await anna.Post("quests", Quests + "/replace", swap)).Json["quest"]!["definitionId"]!;
        Assert.Equal([chosen[0], other, chosen[2]], await Chosen());
        Assert.Equal(404, (await anna.Post("quests", Quests + "/replace", swap)).Status);
        Assert.Equal(409, (await anna.Post("quests", Quests + "/replace", new JObject { ["questId"] = other })).Status);
        Assert.Equal(404, (await Step(chosen[1])).Status);

        var seed = JObject.Parse(await File.ReadAllTextAsync(Path.Combine(AppContext.BaseDirectory, "content", "seed", "quests.json")));
        // Collects what the random goals count from the seed itself, so a new goal there is
        // covered without a change here. A set keeps a deed that several goals share from being
        // counted twice in a round. The cast needs each counts entry to be a single text; a list
        // would throw.
        var deeds = seed.SelectTokens("RandomDailyQuest..counts").Select(deed => (string)deed!).ToHashSet();
        for (var time = 0; time < 6; time++)
        {
            foreach (var deed in deeds)
                Control.Count(anna.ProfileId, deed);
            // Reports every chosen goal in each round too; the answers are not looked at, as a
            // goal may be finished already.
            foreach (var goal in await Chosen())
                await Step(goal);
        }

        // The parent counts its finished goals, 3 of 3, and still waits for its own claim, whereas
        // the goals beneath it are awarded without one.
        Assert.Equal("Active 3", await Stand("random_daily_parent"));
        Assert.All(await Chosen(), goal => Assert.StartsWith("Awarded", Stand(goal).Result));
        var fame = await Fame();
        Assert.Equal(200, await Ask("random_daily_parent", "Complete"));
        Assert.Equal(fame + 120, await Fame());

        Control.AdvanceClock(TimeSpan.FromDays(1));
        await anna.RefreshGrant();
        // Neither the first three goals nor the one swapped in may come back on the very next day.
        Assert.Empty((await Chosen()).Intersect([.. chosen, other]));
    }

    [Fact]
    public async Task Random_goals_ask_for_nothing_that_a_fixed_one_asks_for_and_no_day_comes_back_whole()
    {
        var definitions = (await List("definitions"))["questDefinitions"]!;
        // Splits ids at the underscore to compare whole words: daily_pet_pets gives daily, pet and
        // pets, while a word that merely contains pet does not match.
        Assert.DoesNotContain("pet", definitions.Where(quest => (string?)quest["questType"] == "RandomDailyQuest").SelectMany(parent => parent["children"]!).Select(goal => (string)goal["definitionId"]!).SelectMany(id => id.Split('_')));

        Dictionary<string, int> lastSeen = [];
        for (var day = 1; day <= 12; day++)
        {
            var goals = await Chosen();
            // A day passes if one goal is new or if its goals were last seen on different days.
            // Last seen on days 2, 2 and 5 is fine; 2, 2 and 2 means that day 2 has come back
            // whole. The first check must stay first, because looking up an unseen goal would
            // throw.
            Assert.True(goals.Any(goal => !lastSeen.ContainsKey(goal)) || goals.DistinctBy(goal => lastSeen[goal]).Count() > 1, $"Day {day} repeats an older one.");
            foreach (var goal in goals)
                lastSeen[goal] = day;
            Control.AdvanceClock(TimeSpan.FromDays(1));
            await anna.RefreshGrant();
        }
    }

    [Fact]
    public async Task A_chapter_of_the_tour_is_accepted_before_it_is_paid_and_all_six_end_the_tour()
    {
        // Takes the first definition for the tour, so the test depends on the order in which the
        // server lists them.
        var chapters = (await List("definitions"))["questDefinitions"]![0]!["children"]!.Select(chapter => (string)chapter["definitionId"]!).ToList();
        Assert.Equal(200, await Ask("intro_quest_2022", "Active"));
        Assert.Equal(409, await Ask(chapters[0], "Complete"));
        foreach (var chapter in chapters)
        {
            // Asked before each chapter, thus with none to five of them paid, and refused each
            // time.
            Assert.Equal(409, await Ask("intro_quest_2022", "Complete"));
            // The three requests run from left to right: the chapter is accepted, paid, and cannot
            // be accepted again.
            Assert.Equal((200, 200, 409), (await Ask(chapter, "Active"), await Ask(chapter, "Complete"), await Ask(chapter, "Active")));
        }

        Assert.Equal("Active 6", await Stand("intro_quest_2022"));
        Assert.Equal(200, await Ask("intro_quest_2022", "Complete"));
        Assert.Equal((404, 400), (await Ask("unknown", "Active"), await Ask("intro_quest_2022", "Broken")));
    }

    [Fact]
    public async Task Each_friend_counts_once_even_before_the_quest_for_friends_begins()
    {
        var berta = await Registered("Berta");
        Control.AllowChat(anna.ProfileId);
        await Befriend(berta);
        // The friend counts while the quest is still Inactive. Making the same friend twice more
        // after it has begun must leave the progress at 1.
        Assert.Equal("Inactive 1", await Stand("first_five_2024_10_friends"));

        await Ask("first_five_2024_10_friends", "Active");
        await Befriend(berta);
        await Befriend(berta);
        Assert.Equal("Active 1", await Stand("first_five_2024_10_friends"));
    }

    [Fact]
    public async Task A_task_of_the_season_opens_its_parts_goes_only_forwards_and_begins_anew_when_its_month_returns()
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { GivesBonuses = false, HasSeason = true } });
        town.Control.AdvanceToSeason("night-knitter");
        using var berta = await PlayerClient.Guest(town, "Berta");
        Assert.Equal("Inactive", await StateOf("knitter_thread"));
        // The parts of a task are not listed until the task itself has been accepted.
        Assert.Null(await StateOf("knitter_thread_whale"));

        Assert.Equal("Active", await Move("knitter_thread", "Active"));
        // A step backwards changes nothing, and the answer carries the state that still holds.
        Assert.Equal("Active", await Move("knitter_thread", "Inactive"));
        foreach (var part in (string[])["lamp", "whale", "teapot", "pot", "cat"])
            await Move("knitter_thread_" + part, "Complete");
        Assert.Equal("Awarded", await Move("knitter_thread", "Complete"));
        Assert.Equal("Awarded", await Move("knitter_thread", "Active"));

        town.Control.AdvanceClock(TimeSpan.FromDays(31));
        await berta.RefreshGrant();
        Assert.Null(await StateOf("knitter_thread"));

        town.Control.AdvanceClock(TimeSpan.FromDays(45));
        await berta.RefreshGrant();
        town.Control.AdvanceToSeason("night-knitter");
        await berta.RefreshGrant();
        Assert.Equal("Inactive", await StateOf("knitter_thread"));
        Assert.Null(await StateOf("knitter_tourist"));

        async Task<string?> Move(string quest, string state) =>
            (string?)(await berta.Put("quests", $"/v2{berta.Game}/quests/{quest}/state", new JObject { ["state"] = state })).Json["quest"]?["state"];

        // Searches at any depth, since parts are nested in their task. Null means that the quest
        // is not listed at all.
        async Task<string?> StateOf(string quest) => (string?)(await berta.Get("quests", $"/v2{berta.Game}/quests?questType=SeasonalEventQuest"))
            .Json.SelectTokens("$..[?(@.definitionId)]").FirstOrDefault(record => (string?)record["definitionId"] == quest)?["state"];
    }

    [Fact]
    public async Task Last_months_story_goes_on_only_for_who_had_begun_it()
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        town.Control.AdvanceToSeason("night-knitter", day: 20);
        using var berta = await PlayerClient.Guest(town, "berta");
        Assert.Equal(200, await Move(berta, "knitter_thread"));
        // From day 20, 31 days lead into the next month and not beyond it: to day 20 after a month
        // of 31 days, to day 23 after one of 28.
        town.Control.AdvanceClock(TimeSpan.FromDays(31));
        await berta.RefreshGrant();
        using var clara = await PlayerClient.Guest(town, "clara");

        Assert.Equal((200, 404), (await Move(berta, "knitter_thread"), await Move(clara, "knitter_thread")));

        static async Task<int> Move(PlayerClient player, string quest) =>
            (await player.Put("quests", $"/v2{player.Game}/quests/{quest}/state", new JObject { ["state"] = "Active" })).Status;
    }

    // Ends the friendship first, so that the request and its approval make a new one each time. No
    // status is checked, because the first call finds no friendship to end.
    private async Task Befriend(PlayerClient other)
    {
        await anna.Send(HttpMethod.Delete, "profilerelationships", $"/v2/profiles/{anna.ProfileId}/relationships/{other.ProfileId}");
        await anna.Post("profilerelationships", $"/v2/profiles/{anna.ProfileId}/relationships/requests", new JObject { ["profileIdOfTarget"] = other.ProfileId });
        await other.Put(
            "profilerelationships", $"/v2/profiles/{anna.ProfileId}/relationships/requests/{other.ProfileId}", new JObject { ["state"] = "approved" });
    }

    private Task<Answer> Step(string quest) => anna.Put("quests", $"{Quests}/{quest}/progress", new JObject { ["progress"] = 1 });

    private async Task<int> Ask(string quest, string state) => (await anna.Put("quests", $"{Quests}/{quest}/state", new JObject { ["state"] = state })).Status;

    private async Task<JToken> List(string what) => (await anna.Get("quests", $"/v2{anna.Game}/{what}?{Types}")).Json;

    private async Task<string[]> Chosen() =>
        [.. (await List("quests"))["quests"]!.Single(quest => (string)quest["definitionId"]! == "random_daily_parent")["children"]!.Select(goal => (string)goal["definitionId"]!)];

    // Finds goals inside a parent as well. The id must be listed exactly once: a missing one fails
    // on the null, and two matches make SelectToken throw.
    private async Task<string> Stand(string questId)
    {
        var quest = (await List("quests")).SelectToken($"$..[?(@.definitionId == '{questId}')]")!;
        return $"{quest["state"]} {quest["progress"]}";
    }

    private async Task<int> Fame() => (int)(await anna.Get("experience", $"/v1{anna.Game}/experience")).Json["experience"]!["xp"]!;
}
