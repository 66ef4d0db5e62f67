/*
 * Plays whole months of a season and checks that its story holds together: somebody speaks when he
 * has promised to, talks lead on, texts exist and the end is told. The seasons come from the seed
 * folder, so a new seed file is tested without a change here. StoryReader stands in for the
 * client: it joins the server's story records with the player's quest states, finds who has news,
 * answers him and does the deeds he asks for. The tests move the clock, renew the grant and then
 * let it listen, in this order.
 */
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Quests;

/// <summary>Lives through the months of all seasons as a client does, which asks on each day who stands where and what he says.</summary>
public sealed class SeasonMonthTests
{
    /// <summary>
    /// A day that exists in every month, whatever month the season falls in.
    /// </summary>
    private const int LastDay = 28;

    /// <summary>
    /// Shared by the seed of the seasons and by the texts, which both lie under it.
    /// </summary>
    private static readonly string Content = new LocalBackendOptions().ContentFolder;

    public static TheoryData<string> Seasons => [.. Names];

    /// <summary>A season without words for the last days may end early.</summary>
    public static TheoryData<string> LongSeasons => [.. Names.Where(name => Read(name)["days"] is not null)];

    /// <summary>
    /// The file name without its ending is the name that AdvanceToSeason takes. Sorting keeps the
    /// order of the test cases the same on every file system.
    /// </summary>
    private static IEnumerable<string> Names => Directory.EnumerateFiles(Path.Combine(Content, "seed/seasons")).Select(file => Path.GetFileNameWithoutExtension(file)).Order();

    /// <summary>
    /// Needs two conversations marked goesOn in the seed: the first is what a newcomer hears, the
    /// second what a returning player hears before it. With fewer than two, both are null and the
    /// test fails at its first check.
    /// </summary>
    [Theory]
    [MemberData(nameof(LongSeasons))]
    public async Task Somebody_has_something_to_say_on_each_day_and_remembers_who_comes_back(string name)
    {
        // The first character goes on by himself when he meets somebody who has missed the opening, or whom he knows from an earlier month.
        var (missed, again) = Read(name).SelectTokens("$.places[*].records[?(@.goesOn == true)].conversation").Select(talk => (string)talk!).ToList() is [var first, var second, ..] ? (first, second) : default;
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { GivesBonuses = false, HasSeason = true } });
        town.Control.AdvanceToSeason(name);
        using var anna = await PlayerClient.Guest(town, "Anna");
        var story = new StoryReader(town, anna, Read(name));

        Assert.Equal(missed, (await story.Listen())[0]);
        for (var day = 2; day <= LastDay; day++)
        {
            // Must be asked before the clock moves, as the wait is reckoned from today. It is the
            // longest wait among those present; where nobody names a day, it is 1 from day 13 on
            // and 0 before.
            var daysToWait = await story.DaysToWait();
            town.Control.AdvanceClock(TimeSpan.FromDays(1));
            await anna.RefreshGrant();
            var heard = await story.Listen();

            // A wait of 1 must bring a talk on the next day, and any other wait must bring none.
            // If somebody says on day 5 that he waits until day 7, the wait is 2 and day 6 stays
            // silent; on day 6 it is 1 and day 7 must speak. The day stands on both sides so that
            // a failure shows it.
            Assert.Equal((day, daysToWait == 1), (day, heard.Count > 0));
            // From day 13 on there is exactly one talk a day, named after the season and the day,
            // as in some_season_day_13. The farewell may come in addition and is left out.
            if (day > 12)
                Assert.Equal([$"{name.Replace('-', '_')}_day_{day}"], heard.Where(talk => !talk.EndsWith("farewell", StringComparison.Ordinal)));
        }

        for (var month = 0; month < 2; month++)
        {
            town.Control.AdvanceClock(TimeSpan.FromDays(31));
            await anna.RefreshGrant();
        }

        town.Control.AdvanceToSeason(name);
        await anna.RefreshGrant();
        // She is greeted as somebody known first, and then hears the same opening talk as in her
        // first month.
        Assert.Equal([again, missed], (await story.Listen()).Take(2));
    }

    /// <summary>In such a month, her next weekend begins when the story is over.</summary>
    [Theory]
    [MemberData(nameof(LongSeasons))]
    public async Task Whoever_plays_only_at_weekends_hears_the_end_and_that_it_is_the_end(string name)
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { GivesBonuses = false, HasSeason = true } });
        town.Control.AdvanceToSeason(name);
        using var anna = await PlayerClient.Guest(town, "Anna");
        var story = new StoryReader(town, anna, Read(name));
        // Puts the last Sunday so that the next Saturday is the first of the following month. In a
        // month of 31 days that is day 26, and the Saturday after it would be day 32.
        var lastSunday = DateTime.DaysInMonth(town.Control.Now.Year, town.Control.Now.Month) - 5;

        var heard = new List<string>();
        for (var day = 1; day <= lastSunday; day++)
        {
            // The remainder is 0 on Sundays and 1 on Saturdays. With day 26 as the last Sunday,
            // she plays on days 4, 5, 11, 12, 18, 19, 25 and 26.
            if ((lastSunday - day) % 7 <= 1)
            {
                await anna.RefreshGrant();
                heard.AddRange(await story.Listen());
            }

            // The clock stays on the last Sunday, so the checks below see what she sees on her
            // last visit.
            if (day < lastSunday)
                town.Control.AdvanceClock(TimeSpan.FromDays(1));
        }

        // These are the talks of days 13 to 28, all sixteen in order, though she stops before day
        // 28 and skips the days between weekends.
        Assert.Equal(Enumerable.Range(13, 16).Select(day => $"{name.Replace('-', '_')}_day_{day}"), heard.TakeLast(16));
        Assert.Contains($"{name.Replace('-', '_')}_farewell", (await anna.Get("quests", $"/v2{anna.Game}/quests?questType=SeasonalEventQuest")).Text);
    }

    [Theory]
    [MemberData(nameof(Seasons))]
    public async Task Each_answer_leads_on_in_every_language(string name)
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        town.Control.AdvanceToSeason(name, day: 28);
        using var anna = await PlayerClient.Guest(town, "Anna");
        var story = (await anna.Get("quests", $"/v2/metadata/seasonalquests/{town.Settings.GameId}")).Json;

        foreach (var talk in story["conversationsPages"]!.GroupBy(page => (string)page["id"]!))
        {
            // Pages must be numbered from 0 without a gap and be listed in that order.
            Assert.Equal(Enumerable.Range(0, talk.Count()), talk.Select(page => (int)page["pageId"]!));
            // An answer names a page of the same talk, or -1 for none: with three pages, -1 to 2
            // are allowed.
            Assert.All(talk, page => Assert.All((string[])["acceptedPage", "declinedPage", "nextPageId"], answer => Assert.InRange((int)page[answer]!, -1, talk.Count() - 1)));
        }

        // In the last days, who gets his first task hears before it begins that the story is nearly over.
        var firstTask = story["base"]!.First(record => (string?)record["questAction"] == "Active")["conversation"]!;
        // The words about the end must stand on the last page of the talk that gives the task.
        Assert.Equal("VYX2_SEASON_ENDS{0}", story["conversationsPages"]!.Last(page => JToken.DeepEquals(page["id"], firstTask))["text"]);

        // The host says his word for each character who has it.
        var words = story["base"]!.Where(record => record["hostLocale"] is not null).Select(record => $"{record["questId"]} {record["phase"]}").ToList();
        // Two records with the same quest and phase would make the host say the word twice.
        Assert.Equal(words.Distinct(), words);

        // Gathers the keys wherever they occur in the story. What remains after taking away the
        // keys of a language is missing there, so nothing may remain.
        string[] keys = [.. story.SelectTokens("$..['text','title','acceptLocale','declineLocale','hostLocale']").Select(key => (string)key!).Where(key => key.Length > 0).Distinct()];
        Assert.All((string[])["en_us", "de_de", "da_dk"], language => Assert.Empty(keys.Except(KeysIn(language))));
    }

    [Fact]
    public async Task In_the_last_days_everybody_hears_of_the_end_once()
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        town.Control.AdvanceToSeason("little-no", day: 28);
        using var anna = await PlayerClient.Guest(town, "Anna");
        using var ben = await PlayerClient.Guest(town, "Benny");
        // Gives Ben a deed of this season before the story is asked for; this is what sets him
        // apart from Anna.
        town.Control.Count(ben.ProfileId, "pompoms");

        // Must come before FarewellAfterTask, which accepts the task and so changes the story.
        // Anna hears of the end with her task, so her farewell is already Awarded afterwards; Ben
        // does not, and his is still to come.
        Assert.Equal((true, false), (await HearsWithTask(anna), await HearsWithTask(ben)));
        Assert.Equal("Awarded", await FarewellAfterTask(anna));
        Assert.Equal("Active", await FarewellAfterTask(ben));

        async Task<bool> HearsWithTask(PlayerClient player) =>
            (await player.Get("quests", $"/v2/metadata/seasonalquests/{town.Settings.GameId}")).Json["conversationsPages"]!.Any(page => (string?)page["text"] == "VYX2_SEASON_ENDS{0}");

        static async Task<string?> FarewellAfterTask(PlayerClient player)
        {
            await player.Put("quests", $"/v2{player.Game}/quests/little_no_hearts/state", new JObject { ["state"] = "Active" });
            var quests = (await player.Get("quests", $"/v2{player.Game}/quests?questType=SeasonalEventQuest")).Json["quests"]!;
            return (string?)quests.Single(quest => (string?)quest["definitionId"] == "little_no_farewell")["state"];
        }
    }

    private static JObject Read(string season) => JObject.Parse(File.ReadAllText(Path.Combine(Content, "seed/seasons", season + ".json")));

    /// <summary>
    /// Reads every file of the language in all folders below. The keys lie one level down, inside
    /// the named parts of a file.
    /// </summary>
    private static IEnumerable<string> KeysIn(string language) =>
        from file in Directory.EnumerateFiles(Path.Combine(Content, "texts/Quests"), language + ".json", SearchOption.AllDirectories)
        from text in JObject.Parse(File.ReadAllText(file)).Properties().SelectMany(part => ((JObject)part.Value).Properties())
        select text.Name;

    /// <summary>Goes to whoever has something new to say, and does what he asks for.</summary>
    private sealed class StoryReader(LocalBackendServer town, PlayerClient player, JObject seed)
    {
        /// <summary>
        /// Read anew each time, since the tests move the clock while a reader is in use.
        /// </summary>
        private int Today => town.Control.Now.Day;

        /// <returns>The talks that have changed something, in their order.</returns>
        public async Task<IReadOnlyList<string>> Listen()
        {
            var heard = new List<string>();
            // Ends when nobody has news. That depends on each answer changing the state of the
            // quest, so that its record no longer fits; a record that went on fitting would keep
            // the loop running.
            while (await FindNews() is { } record)
            {
                heard.Add((string)record["conversation"]!);
                var quest = (string)record["questId"]!;
                /// <summary>
                /// Checked before the quest is accepted, as accepting it changes who is present.
                /// Any caller in the plaza will do, not just the one who gives this quest.
                /// </summary>
                if ((string?)record["questAction"] == "Active")
                    Assert.True((await FindPresent()).Any(CallsInThePlaza), $"Nobody in the plaza calls whoever could begin {quest}");
                /// <summary>
                /// A record without an action is here because its talk holds a reward, so the quest
                /// is completed.
                /// </summary>
                await player.Put("quests", $"/v2{player.Game}/quests/{quest}/state", new JObject { ["state"] = record["questAction"] ?? "Complete" });
                /// <summary>
                /// Does what a newly accepted task counts, as often as its target asks. Where
                /// several deeds count, the first one alone has to be enough. Quests that count
                /// nothing are passed over.
                /// </summary>
                if ((string?)record["questAction"] == "Active" && seed["quests"]!.Single(other => (string?)other["id"] == quest) is { } task && task["counts"] is { } deeds)
                {
                    for (var step = 0; step < (int)task["target"]!; step++)
                        town.Control.Count(player.ProfileId, (string)(deeds is JArray several ? several[0] : deeds)!);
                }
            }

            return heard;
        }

        /// <summary>As the characters say it; 0 where nobody does.</summary>
        public async Task<int> DaysToWait() =>
            (await FindPresent()).Where(record => record["until"] is not null).Select(record => (int)record["until"]! - Today).DefaultIfEmpty(Today >= 13 ? 1 : 0).Max();

        private static bool CallsInThePlaza(JToken record) => (bool?)record["exclamation"] == true && (string?)record["scene"] == "basic_plaza";

        private async Task<JToken?> FindNews()
        {
            // News is a record that changes a quest or whose talk has a reward page; other talks
            // may be repeated without end and are ignored.
            var story = (await player.Get("quests", $"/v2/metadata/seasonalquests/{town.Settings.GameId}")).Json;
            return (await FindPresent()).FirstOrDefault(record => record["questAction"] is not null
                || story["conversationsPages"]!.Any(page => (string?)page["id"] == (string?)record["conversation"] && (string?)page["type"] == "Reward"));
        }

        /// <summary>Of the records of a place the last one counts that fits.</summary>
        private async Task<IEnumerable<JToken>> FindPresent()
        {
            var story = (await player.Get("quests", $"/v2/metadata/seasonalquests/{town.Settings.GameId}")).Json;
            var definitions = await List("definitions");
            // The story knows a phase that the quests do not report: an active quest whose
            // progress equals its target, such as 3 of 3, counts as FullyProgressed.
            var phases = (await List("quests")).ToDictionary(quest => quest.Key, quest => (string)quest.Value["state"]! switch
            {
                "Active" when (int)quest.Value["progress"]! == (int)definitions[quest.Key]["target"]! => "FullyProgressed",
                var state => state,
            });
            // A record fits if its phase is that of its quest and its last day has not come: with
            // until 14 it holds through day 13. Without until the comparison is false, so the
            // record stays. A quest that is not listed has no phase and matches just records
            // without one.
            return story["base"]!
                .Where(record => (string?)record["itemContainer"] != "Global" && record["conversation"] is not null)
                .Where(record => phases.GetValueOrDefault((string)record["questId"]!) == (string?)record["phase"] && !(Today >= (int?)record["until"]))
                .GroupBy(record => (string)record["itemContainer"]!).Select(place => place.Last());
        }

        private async Task<Dictionary<string, JToken>> List(string what) =>
            (await player.Get("quests", $"/v2{player.Game}/{what}?questType=SeasonalEventQuest")).Json.SelectTokens("$..[?(@.definitionId)]").ToDictionary(quest => (string)quest["definitionId"]!);
    }
}
