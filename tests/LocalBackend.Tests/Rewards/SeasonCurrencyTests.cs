/*
 * Checks the currency that is found during a season: how it is counted, spent and ranked, what it
 * buys, and what becomes of it when the month changes. Each test starts a server of its own and
 * moves its clock into a season with AdvanceToSeason. The backend keeps two balances, "pompoms"
 * for what is left and "pompoms_found" for the total, and Owned reads them together. The tests
 * about a player who is still in the old season open a PresenceLine before the clock passes the
 * end of the month. She then stays in that season, even with a renewed grant, until a reservation
 * for a room succeeds.
 */
using LocalBackend.Tests.Rooms;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.Rewards;

public sealed class SeasonCurrencyTests
{
    [Fact]
    public async Task Finds_count_for_a_month_whatever_is_spent_and_the_rest_becomes_coins()
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        town.Control.AdvanceToSeason("night-knitter", day: 10);
        using var anna = await PlayerClient.Guest(town, "anna");
        using var berta = await PlayerClient.Guest(town, "berta");
        Assert.Equal((0, 0), await Owned(anna));

        // Ten finds are accepted, and the eleventh on the same day is refused with 409.
        for (var find = 0; find < 10; find++)
            Assert.Equal(204, await PickUp());
        Assert.Equal(409, await PickUp());
        // Berta stands at 10 when Anna reaches 25, and gets to 25 after her. The ranking below
        // therefore has a tie, in which both hold rank 1.
        town.Control.Reward(berta.ProfileId, pompoms: 10);
        town.Control.Reward(anna.ProfileId, pompoms: 15);
        town.Control.Reward(berta.ProfileId, pompoms: 15);
        // A negative grant stands for spending: Anna has found 10 + 15 = 25 and has 20 left.
        town.Control.Grant(anna.ProfileId, "pompoms", -5);

        Assert.Equal((20, 25), await Owned(anna));
        // Progress follows what was found, not what is left. The first goal stops at its target of
        // 20, while the others show the full 25.
        Assert.Equal("20 25 25 25 25 25", string.Join(' ', (await Quests()).SelectTokens("$..children[?(@.definitionId =~ /^knitter_goal_/)].progress")));
        Assert.Equal(["1 anna 25", "1 berta 25"], await Best(anna));

        // From day 10 to day 32, which lies beyond the longest month.
        town.Control.AdvanceClock(TimeSpan.FromDays(22));
        await anna.RefreshGrant();
        Assert.Equal((0, 0), await Owned(anna));
        Assert.Empty(await Best(anna));
        // The 20 that were left have become 10 coins, one for two. The 5 that were spent are not
        // paid.
        Assert.Equal(10, (int)(await anna.Get("profilecollects", $"/v3{anna.Game}/collects")).Json.Single(group => (string?)group["collectType"] == "season_over")["currencyRewards"]![0]!["amount"]!);

        async Task<int> PickUp() => (await anna.Put("timelimitedrewards", $"/v2{anna.Game}/rewards/pompom", new JObject { ["state"] = "Claimed" })).Status;

        async Task<JToken> Quests() => (await anna.Get("quests", $"/v2{anna.Game}/quests?questType=SeasonalEventQuest")).Json;
    }

    [Fact]
    public async Task A_thing_of_the_track_that_she_has_already_becomes_coins_and_the_track_remembers_it()
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        town.Control.AdvanceToSeason("night-knitter", day: 10);
        using var anna = await PlayerClient.Guest(town, "anna");
        Assert.Equal("headwear_bobble page_wool", await Track());

        town.Control.GrantItem(anna.ProfileId, "headwear_bobble");
        // As she owns the thing already, the definition now names 50 coins in its place, before
        // the goal is even reached.
        Assert.Equal("50 page_wool", await Track());
        // Enough for both goals at once, so that both can be claimed below.
        town.Control.Reward(anna.ProfileId, pompoms: 80);
        foreach (var goal in (string[])["knitter_goal_20", "knitter_goal_80"])
            Assert.Equal(200, (await anna.Put("quests", $"/v2{anna.Game}/quests/{goal}/state", new JObject { ["state"] = "Complete" })).Status);

        // Claiming has given her the second thing as well, yet the track still names it and not
        // coins: what a claimed goal paid stays as it was.
        Assert.Equal("50 page_wool", await Track());
        // The 500 she began with and the 50 in place of the thing.
        Assert.Equal(550, (int)(await anna.Get("profilewallet", $"/v1{anna.Game}/balance")).Json.SelectToken("$.available[?(@.currency == 'soft')].count")!);

        async Task<string> Track()
        {
            var definitions = (await anna.Get("quests", $"/v2{anna.Game}/definitions?questType=SeasonalEventQuest")).Json;
            return string.Join(' ', new[] { 20, 80 }.Select(target => definitions.SelectToken($"$..children[?(@.definitionId == 'knitter_goal_{target}')]")!)
                .Select(goal => goal.SelectToken("itemRewards[0]") ?? goal.SelectToken("currencyRewards[0].amount")));
        }
    }

    [Fact]
    public async Task Who_is_still_in_the_old_season_buys_there_until_she_enters_a_room_and_her_finds_are_worth_nothing_in_the_new()
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        town.Control.AdvanceToSeason("night-knitter", day: 30);
        using var anna = await PlayerClient.Guest(town, "anna");
        // Opened while the old season runs. This line is what makes her count as still being there
        // after the clock has moved.
        await using var socket = await PresenceLine.Open(town, anna, "run");
        socket.Expect("11");
        town.Control.Reward(anna.ProfileId, pompoms: 100);
        // The operands run from left to right, so the purchases are made in this order. The coming
        // season's shop is not there yet and answers 404.
        Assert.Equal((404, 200), (await Buy("lost-echo", "headaccessory_ears_donkey"), await Buy("night-knitter", "headaccessory_earmuffs")));

        town.Control.AdvanceClock(TimeSpan.FromDays(2));
        await anna.RefreshGrant();
        // The new shop now exists but answers 402, payment required: what she has left belongs to
        // the old season and is good just in the old shop.
        Assert.Equal((402, 200), (await Buy("lost-echo", "headaccessory_ears_donkey"), await Buy("night-knitter", "socks_odd")));

        Assert.Equal((204, 404, true), (await PickUp("pompom"), await PickUp("bellflower"), await HasQuest("knitter_thread")));

        // A refused reservation does not take her into a room, so she must still be in the old
        // season afterwards.
        Assert.Equal(400, (await Visitor.Reserve(town, anna, "basic_vip_club")).Status);
        Assert.Equal((204, true), (await PickUp("pompom"), await HasQuest("knitter_thread")));

        // This reservation succeeds, and from here on the answers are reversed: the old shop, find
        // and quest are gone, and the new find is accepted.
        await Visitor.Reserve(town, anna, "basic_plaza");
        Assert.Equal(404, await Buy("night-knitter", "sticker_octopus"));
        Assert.Equal((404, 204, false), (await PickUp("pompom"), await PickUp("bellflower"), await HasQuest("knitter_thread")));

        async Task<int> PickUp(string find) => (await anna.Put("timelimitedrewards", $"/v2{anna.Game}/rewards/{find}", new JObject { ["state"] = "Claimed" })).Status;

        async Task<bool> HasQuest(string quest) => (await anna.Get("quests", $"/v2{anna.Game}/quests?questType=SeasonalEventQuest")).Text.Contains($"\"{quest}\"");

        // The id of a listing is made of season and item, and the season is also the shop's name.
        async Task<int> Buy(string season, string item) => (await anna.Post(
            "shoppurchase", $"/v1/games/{town.Settings.GameId}/profiles/{anna.ProfileId}/items/purchase", new JArray(new JObject { ["id"] = $"{season}-{item}", ["shop"] = season }))).Status;
    }

    [Fact]
    public async Task Who_is_still_in_the_old_season_goes_on_with_its_total_and_its_ranking_and_her_late_finds_count_in_the_new_too()
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true } });
        town.Control.AdvanceToSeason("night-knitter", day: 30);
        using var anna = await PlayerClient.Guest(town, "anna");
        using var berta = await PlayerClient.Guest(town, "berta");
        await using var socket = await PresenceLine.Open(town, anna, "run");
        socket.Expect("11");
        town.Control.Reward(anna.ProfileId, pompoms: 121);
        town.Control.Reward(berta.ProfileId, pompoms: 130);

        town.Control.AdvanceClock(TimeSpan.FromDays(2));
        await anna.RefreshGrant();
        town.Control.Reward(anna.ProfileId, pompoms: 1);
        // Spends all that she has found, so that the balance of 0 and the total of 122 can be told
        // apart.
        town.Control.Grant(anna.ProfileId, "pompoms", -122);
        // Reads two messages in the order of their arrival: 121 from before the change of month
        // and 122 from after it.
        Assert.Equal((121, 122), (HearTotal(), HearTotal()));
        Assert.Equal((0, 122), await Owned(anna));
        // Her late find is added to the old total, and Berta, who has no open line, is still in
        // the ranking that Anna sees.
        Assert.Equal(["1 berta 130", "2 anna 122"], await Best(anna));

        await Visitor.Reserve(town, anna, "basic_plaza");
        // In the new season she starts with the one find made after the change of month; the 121
        // from before stay behind.
        Assert.Equal(1, HearTotal());
        Assert.Equal((0, 1), await Owned(anna));
        Assert.Equal(["1 anna 1"], await Best(anna));

        int HearTotal()
        {
            while (true)
            {
                // Passes over changes of balance that do not touch the total, such as the spending
                // above.
                if (socket.Expect("100").SelectToken("balanceChanges[?(@.Currency == 'pompoms_found')].Total") is { } total)
                    return (int)total;
            }
        }
    }

    [Fact]
    public async Task Who_is_still_in_the_old_season_goes_on_with_its_task()
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { GivesBonuses = false, HasSeason = true } });
        town.Control.AdvanceToSeason("lost-echo", day: 28);
        using var anna = await PlayerClient.Guest(town, "anna");
        await using var socket = await PresenceLine.Open(town, anna, "run");
        socket.Expect("11");
        // The task has to be accepted before the month ends, because the test is about going on
        // with it.
        Assert.Equal(200, await Move("Active"));
        town.Control.AdvanceClock(TimeSpan.FromDays(5));
        await anna.RefreshGrant();

        // Counted after the season has changed, on day 33. The old task must still take these
        // three, or it could not be completed.
        for (var pet = 0; pet < 3; pet++)
            town.Control.Count(anna.ProfileId, "petting");

        Assert.Equal(200, await Move("Complete"));

        async Task<int> Move(string state) => (await anna.Put("quests", $"/v2{anna.Game}/quests/echo_purrs/state", new JObject { ["state"] = state })).Status;
    }

    [Fact]
    public async Task Who_is_still_in_the_old_season_claims_its_rewards_there_and_finds_the_rest_once_after_she_has_entered_a_room()
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { GivesBonuses = false, HasSeason = true } });
        town.Control.AdvanceToSeason("night-knitter", day: 30);
        using var anna = await PlayerClient.Guest(town, "anna");
        await using var socket = await PresenceLine.Open(town, anna, "run");
        socket.Expect("11");
        // Reaches the goals at 20 and at 50. She will claim the second one herself and leave the
        // first to be found later.
        town.Control.Reward(anna.ProfileId, pompoms: 50);
        await Move("knitter_thread", "Active");

        town.Control.AdvanceClock(TimeSpan.FromDays(2));
        await anna.RefreshGrant();
        await Move("knitter_goal_50", "Complete");
        foreach (var knot in (string[])["lamp", "whale", "teapot", "pot", "cat"])
            await Move("knitter_thread_" + knot, "Complete");
        // Her claims were paid at once, 50 coins on top of 500. Nothing may wait yet, or it could
        // be paid twice.
        Assert.Equal(550, town.Control.BalanceOf(anna.ProfileId, "soft"));
        Assert.Empty(town.Control.LeftoversOf(anna.ProfileId));

        // The second round enters and signs in again, and must find the same four entries and no
        // more. The 50 unspent pompoms are the 25 coins in the first of them.
        for (var time = 0; time < 2; time++)
        {
            await Visitor.Reserve(town, anna, "basic_plaza");
            await anna.RefreshGrant();
            Assert.Equal(["season_over 0 25 0", "unclaimed_goals 100 20 0", "unclaimed_goals thing", "unclaimed_goals thing"], town.Control.LeftoversOf(anna.ProfileId).Order());
        }

        async Task Move(string quest, string state) =>
            Assert.Equal(200, (await anna.Put("quests", $"/v2{anna.Game}/quests/{quest}/state", new JObject { ["state"] = state })).Status);
    }

    [Fact]
    public async Task Whoever_comes_on_the_first_morning_is_not_alone_in_the_ranking_and_later_no_two_residents_share_a_number()
    {
        await using var town = await LocalBackendServer.StartAsync(new() { Settings = new BackendSettings { HasSeason = true, HasResidents = true } });
        town.Control.AdvanceToSeason("night-knitter");
        using var anna = await PlayerClient.Guest(town, "anna");

        // The residents fill the ranking from the start, although no day of the season has passed.
        Assert.Equal(12, (await Ranking(anna)).Count());

        town.Control.AdvanceClock(TimeSpan.FromDays(7));
        await anna.LogIn("GB|anna", "secret");
        // Looks at the scores and not the ranks: two equal numbers would make the list look
        // invented.
        Assert.Distinct((await Ranking(anna)).Select(resident => (int)resident["score"]!));
    }

    private static async Task<(int Left, int Found)> Owned(PlayerClient player)
    {
        // Both currencies must be in the answer even when they are 0, since a missing key throws
        // here.
        var balances = (await player.Get("profilewallet", $"/v1{player.Game}/balance")).Json["available"]!.ToDictionary(entry => (string)entry["currency"]!, entry => (int)entry["count"]!);
        return (balances["pompoms"], balances["pompoms_found"]);
    }

    private static async Task<IEnumerable<string>> Best(PlayerClient player) => (await Ranking(player)).Select(row => $"{row["rank"]} {row["profile"]!["name"]} {row["score"]}");

    /// <summary>
    /// Asks for one page of 50, so a longer ranking would be cut off.
    /// </summary>
    private static async Task<JToken> Ranking(PlayerClient player) => (await player.Query("edgehighscores", "query GetHighScores", JObject.FromObject(
        new { culture = "en-GB", contentType = "pompoms_found", timeScope = "ALL_TIME", pageSize = 50, pageIndex = 1 })))["topUsers"]!;
}
