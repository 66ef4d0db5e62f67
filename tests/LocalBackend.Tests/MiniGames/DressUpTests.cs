/*
 * Plays dress-up games with four registered players on a running backend and checks outfits,
 * ratings, pay and what becomes of a player whose line is lost. InitializeAsync seats the four in
 * one game, and the tests drive it by moving the backend's clock. Next goes on to a state,
 * BeginDressing goes from round_start to the dealt wardrobes, and All reads one message from all
 * four and compares it. Next and BeginDressing let time pass before they listen, so they must be
 * called in the order of the phases. These helpers go through the shared players list, so whoever
 * comes back has to replace his old entry there.
 */
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Tests.MiniGames;

public sealed class DressUpTests() : BackendFixture(new BackendSettings { HasSeason = true, GameDelay = Contestant.Slowness() })
{
    private static readonly string[] Names = ["anna", "bert", "carla", "dora"];

    // Both lists are filled in the order of Names, so the same index means the same person in
    // either: 0 is anna, 3 is dora.
    private readonly List<PlayerClient> clients = [];
    private readonly List<Contestant> players = [];

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        Control.AdvanceToSeason("big-trunk", day: 3);
        foreach (var name in Names)
        {
            clients.Add(await Registered(name));
            players.Add(await Contestant.Join(Backend, clients[^1], "dressup"));
            // Waiting for init before the next one joins keeps the players entering one after the
            // other.
            await players[^1].Hears("dressup:init");
        }
    }

    public override async Task DisposeAsync()
    {
        // The players' lines are closed before the fixture beneath them is taken down.
        foreach (var player in players)
            await player.DisposeAsync();
        await base.DisposeAsync();
    }

    [Fact]
    public async Task All_see_the_same_outfits_and_scores_and_only_fair_ratings_count()
    {
        var coins = Coins(0);
        await Next("game_start");
        for (var round = 1; round <= 3; round++)
        {
            await Next("round_start");
            var dealt = await BeginDressing();
            Assert.All(dealt, wardrobe => Assert.Equal(25, wardrobe.Distinct().Count()));
            // Bert was dealt this item and anna was not, so it must vanish from her outfit while
            // the two items around it stay, in their order.
            var stolen = dealt[1].Except(dealt[0]).First();
            await players[0].Says("dressup:outfit", new { equipped = new[] { dealt[0][3], stolen, dealt[0][5] }, unequipped = new[] { "own_top" } });
            await Pass();

            var outfits = (await All("dressup:showoff"))["allPlayerOutfits"]!;
            var own = outfits.Single(outfit => (string?)outfit["profileId"] == Id(0));
            Assert.Equal([dealt[0][3], dealt[0][5]], own["equipped"]!.Select(item => (string)item["lookUpId"]!));
            Assert.Equal("own_top", (string?)own["unequipped"]!.Single());

            // This arrives during the showoff, before the rating is open, so its single star must
            // not count.
            await players[1].Says("dressup:rate", new { profileId = Id(0), rating = 1 });
            await Pass();
            Assert.Equal(5, (int)(await All("dressup:rating"))["estimatedRatingBonus"]!);
            // Anna cannot rate herself and 6 is more than the five stars there are, so neither
            // counts. Bert's 5 then replaces his own 2, as his last valid rating is the one that
            // stands.
            await players[0].Says("dressup:rate", new { profileId = Id(0), rating = 5 });
            await players[1].Says("dressup:rate", new { profileId = Id(0), rating = 6 });
            await players[1].Says("dressup:rate", new { profileId = Id(0), rating = 2 });
            await players[1].Says("dressup:rate", new { profileId = Id(0), rating = 5 });
            await players[2].Says("dressup:rate", new { profileId = Id(1), rating = 1 });
            await Pass();

            // Whoever is not rated gets three stars from each.
            var scores = (await All("dressup:winner"))["playerScores"]!.ToDictionary(score => (string)score["profileId"]!, score => (int)score["roundScore"]!);
            // Anna has 5 from bert and 3 each from carla and dora, which makes 11. Bert has 1 from
            // carla and 3 + 3 from the others, which makes 7. Carla and dora are rated by nobody
            // and have 3 × 3 = 9.
            Assert.Equal([11, 7, 9, 9], clients.Select(client => scores[client.ProfileId]));
            // The scores are out by now, so this comes too late. As dora must have 9 again in the
            // next round, it may not be carried over either.
            await players[2].Says("dressup:rate", new { profileId = Id(3), rating = 5 });
            await Pass();
            var rewards = await Task.WhenAll(players.Select(player => player.Hears("dressup:roundend")));
            // Dora has neither dressed nor rated anybody, so she goes without coins in spite of
            // her 9 points.
            Assert.Equal([true, true, true, false], rewards.Select(reward => (int)reward["reward"]!["softCurrency"]! > 0));
        }

        await Pass();
        var end = (await All("dressup:gameend"))["playerScores"]!;
        // Three rounds with 11 points each put anna at the head of the list with 33.
        Assert.Equal((Id(0), 33), ((string)end[0]!["profileId"]!, (int)end[0]!["score"]!));
        await AllIsStored();
        // Bert has fewer points than anna and still earns the same 8 coins over the three rounds.
        Assert.Equal((coins + 8, coins + 8), (Coins(0), Coins(1)));
    }

    [Fact]
    public async Task Another_selection_costs_a_diamond_and_what_was_dealt_before_may_still_be_worn()
    {
        await Next("game_start");
        await Next("round_start");
        var before = (await BeginDressing())[0];
        var diamonds = Control.BalanceOf(Id(0), "hard");
        var after = Array.Empty<string>();
        // One diamond goes with each refresh, so as many refreshes as there are diamonds bring the
        // balance to exactly 0. Waiting for each answer leaves the last selection in after.
        for (var left = diamonds; left > 0; left--)
        {
            await players[0].Says("dressup:refresh");
            after = Items(await players[0].Hears("dressup:refresh"));
        }

        // Both are sorted first, so that the same items in another order would not pass as a new
        // selection.
        Assert.NotEqual(before.Order(), after.Order());
        Assert.Equal(0, Control.BalanceOf(Id(0), "hard"));
        await players[0].Says("dressup:refresh");
        Assert.Equal("InsufficientCurrency", (string?)(await players[0].Hears("dressup:refresh"))["error"]);

        await players[0].Says("dressup:outfit", new { equipped = new[] { before[0], after[0] }, unequipped = Array.Empty<string>() });
        // When all four are ready the showoff comes early, so 3 seconds do where Pass would
        // otherwise take 95.
        foreach (var player in players)
            await player.Says("dressup:readyforjudgment", new { ready = true });
        await Pass(3);
        var outfits = (await All("dressup:showoff"))["allPlayerOutfits"]!;
        // The same item may have come first in both selections. It is then worn only once, hence
        // Distinct.
        Assert.Equal(
            new[] { before[0], after[0] }.Distinct(), outfits.Single(outfit => (string?)outfit["profileId"] == Id(0))["equipped"]!.Select(item => (string)item["lookUpId"]!));
    }

    [Fact]
    public async Task The_others_play_on_without_somebody_who_loses_his_line_and_he_comes_back_as_he_was_dressed()
    {
        await Next("game_start");
        await Next("round_start");
        var dealt = (await BeginDressing())[3];
        await players[3].Says("dressup:outfit", new { equipped = new[] { dealt[0] }, unequipped = new[] { "own_top" } });
        // A refresh after dressing checks that a new selection takes nothing off: the item from
        // the first one must still be worn below.
        await players[3].Says("dressup:refresh");
        await players[3].Hears("dressup:refresh");
        // Each pair names the phase in which dora's line is lost and the message that comes when
        // this phase is over. She is lost and back once in each of the four.
        foreach (var (phase, next) in new[]
        {
            ("dressup_phase", "dressup:showoff"), ("showoff_phase", "dressup:rating"), ("rating_phase", "dressup:winner"), ("winner_phase", "dressup:roundend"),
        })
        {
            Control.DropSockets(Id(3));
            await players[3].Disconnected;
            // The loss must be known at both ends before she joins again, or the new line would
            // overlap the old one.
            await players[0].Hears("20090");
            players[3] = await Contestant.Join(Backend, clients[3], "dressup");
            var game = await players[3].Hears("dressup:init");
            Assert.Equal(phase, (string?)game["state"]);
            // The wardrobe is sent again only while there is still time to dress; in the later
            // phases items is empty.
            Assert.Equal(phase == "dressup_phase", game["items"]!.HasValues);
            Assert.Empty(game["latePlayers"]!);
            var own = game["allPlayerOutfits"]!.Single(outfit => (string?)outfit["profileId"] == Id(3));
            Assert.Equal((dealt[0], "own_top"), ((string?)own["equipped"]!.Single()["lookUpId"], (string?)own["unequipped"]!.Single()));
            await Pass();
            await Task.WhenAll(players.Select(player => player.Hears(next)));
        }
    }

    [Fact]
    public async Task Whoever_loses_his_line_while_he_dresses_is_rated_and_paid_for_what_he_wears()
    {
        await Next("game_start");
        await Next("round_start");
        var dealt = (await BeginDressing())[3];
        await players[3].Says("dressup:outfit", new { equipped = new[] { dealt[0] }, unequipped = Array.Empty<string>() });
        // The outfit has to arrive before the line is dropped, or there would be nothing to rate
        // and pay.
        await players[3].IsHeard();
        var coins = Coins(3);
        Control.DropSockets(Id(3));
        await players[3].Disconnected;
        await players[0].Hears("20090");

        foreach (var player in players.Take(3))
            await player.Says("dressup:readyforjudgment", new { ready = true });
        // Only the three who are still connected are passed on here. Pass would take dora's dead
        // line along.
        await Contestant.LetTimePass(Control, players.Take(3), seconds: 3);
        Assert.Contains((await players[0].Hears("dressup:showoff"))["allPlayerOutfits"]!, outfit => (string?)outfit["profileId"] == Id(3));
        // Each number of seconds is enough to end one phase: 7 for the showoff, 31 for the rating
        // and 11 for the scores.
        foreach (var (seconds, news) in new[] { (7, "dressup:rating"), (31, "dressup:winner"), (11, "dressup:roundend") })
        {
            await Contestant.LetTimePass(Control, players.Take(3), seconds);
            await players[0].Hears(news);
        }

        players[3] = await Contestant.Join(Backend, clients[3], "dressup");
        var scores = (await players[3].Hears("dressup:init"))["playerScores"]!;
        // Nobody rates in this round, so dora gets 3 stars from each of the other three, 9 in all,
        // although she is away.
        Assert.Equal((9, true), ((int)scores.Single(score => (string?)score["profileId"] == Id(3))["score"]!, Coins(3) > coins));
    }

    [Fact]
    public async Task Whoever_loses_his_line_while_he_dresses_alone_and_stays_away_is_paid()
    {
        await Next("game_start");
        await Next("round_start");
        var dealt = (await BeginDressing())[0];
        await players[0].Says("dressup:outfit", new { equipped = new[] { dealt[0] }, unequipped = Array.Empty<string>() });
        await players[0].IsHeard();
        foreach (var player in players.Skip(1))
        {
            await player.Leave();
            // Anna must have heard of each departure, so that she is surely alone when her own
            // line goes.
            await players[0].Hears("20090");
        }

        var coins = Coins(0);
        Control.DropSockets(Id(0));
        await players[0].Disconnected;
        // With nobody connected there is no message to wait for, so the balance is polled. The
        // loop ends with the first change or after 20 steps, which are 10 real seconds and 1300
        // seconds on the backend's clock.
        for (var patience = 20; patience > 0 && Coins(0) == coins; patience--)
        {
            await Task.Delay(TimeSpan.FromSeconds(0.5));
            Control.AdvanceClock(TimeSpan.FromSeconds(65));
        }

        Assert.True(Coins(0) > coins);
    }

    [Fact]
    public async Task Whoever_dresses_alone_has_the_rest_of_his_time_when_his_line_is_back()
    {
        await Next("game_start");
        await Next("round_start");
        await BeginDressing();
        for (var other = 1; other < players.Count; other++)
        {
            Control.DropSockets(Id(other));
            await players[0].Hears("20090");
        }

        // His new line comes before the old one is known to be lost, and for a moment nobody is there.
        players[0] = await Contestant.Join(Backend, clients[0], "dressup");
        await players[0].Hears("dressup:init");
        Control.AdvanceClock(TimeSpan.FromSeconds(10));
        await Task.Delay(TimeSpan.FromSeconds(1));
        // Once all are ready, 3 seconds bring the showoff. Ten on the clock and a real one on top
        // would therefore show it if the empty moment had ended the dressing.
        Assert.DoesNotContain("dressup:showoff", players[0].HasHeard());
    }

    [Fact]
    public async Task Whoever_leaves_after_a_round_has_played_one_for_the_season()
    {
        // The three pickups are counted before the quest is active and still allow it to be
        // completed below.
        for (var present = 0; present < 3; present++)
            Control.Count(Id(0), "daily_pickup");
        foreach (var (quest, state) in new[] { ("trunk_presents", "Active"), ("trunk_presents", "Complete"), ("trunk_game", "Active") })
            Assert.Equal(200, await Move(quest, state));
        await Next("game_start");
        await Next("round_start");
        var dealt = await BeginDressing();
        await players[0].Says("dressup:outfit", new { equipped = new[] { dealt[0][0] }, unequipped = Array.Empty<string>() });
        foreach (var message in (string[])["dressup:showoff", "dressup:rating"])
        {
            await Pass();
            await All(message);
        }

        // The rating is still open, so the round does not count yet and the quest cannot be
        // completed.
        Assert.Equal(409, await Move("trunk_game", "Complete"));
        await Pass();
        await All("dressup:winner");
        await AllIsStored();
        // Her line goes before dressup:roundend, so the round must have counted as soon as the
        // winner was known.
        Control.DropSockets(Id(0));
        await players[0].Disconnected;
        Assert.Equal(200, await Move("trunk_game", "Complete"));

        // Asks for a new state of one of anna's quests and gives the HTTP status: 200 if the step
        // is allowed, 409 if it comes too early.
        async Task<int> Move(string quest, string state) =>
            (await clients[0].Put("quests", $"/v2{clients[0].Game}/quests/{quest}/state", new JObject { ["state"] = state })).Status;
    }

    [Fact]
    public async Task Whoever_has_lost_his_line_before_the_end_of_a_round_is_paid_for_it()
    {
        await Next("game_start");
        await Next("round_start");
        var dealt = await BeginDressing();
        await players[0].Says("dressup:outfit", new { equipped = new[] { dealt[0][0] }, unequipped = Array.Empty<string>() });
        foreach (var message in (string[])["dressup:showoff", "dressup:rating", "dressup:winner"])
        {
            await Pass();
            await All(message);
        }

        await AllIsStored();
        var coins = Coins(0);
        Control.DropSockets(Id(0));
        // The profile is checked because AllIsStored has just replaced dora's line, and news of
        // that must not be taken for anna's loss.
        await players[1].Hears("20090", left => (string?)left["profileId"] == Id(0));
        // The clock is moved directly, as Pass goes through all players and anna's line is gone.
        Control.AdvanceClock(TimeSpan.FromSeconds(95));
        await players[1].Hears("dressup:roundend");
        await AllIsStored();
        Assert.True(Coins(0) > coins);
    }

    [Fact]
    public async Task All_who_leave_after_their_last_star_have_played_the_whole_game_and_the_best_has_won()
    {
        // Opened before the game starts, so that the news of the reward cannot be missed.
        await using var news = await PresenceLine.Open(Backend, clients[0], "run");
        news.Expect("11");
        await Next("game_start");
        for (var round = 1; round <= 3; round++)
        {
            await Next("round_start");
            var dealt = await BeginDressing();
            await players[0].Says("dressup:outfit", new { equipped = new[] { dealt[0][0] }, unequipped = Array.Empty<string>() });
            // The third round stops at dressup:rating, so the players leave while the last rating
            // is still open.
            foreach (var message in (string[])["dressup:showoff", "dressup:rating", .. round < 3 ? ["dressup:winner", "dressup:roundend"] : Array.Empty<string>()])
            {
                await Pass();
                await Task.WhenAll(players.Select(player => player.Hears(message)));
            }
        }

        foreach (var (rater, player) in players.Index())
        {
            // Anna gets 3 × 5 = 15 in this round and the others 3 × 1 = 3. The two rounds before
            // went by without ratings and gave 9 to each, so she leads by 33 to 21.
            foreach (var other in clients.Where(client => client != clients[rater]))
                await player.Says("dressup:rate", new { profileId = other.ProfileId, rating = other == clients[0] ? 5 : 1 });
            // Whoever left before his stars had arrived could take them with him.
            await player.IsHeard();
        }

        foreach (var player in players)
            await player.Leave();

        // Other rewards may be announced on the same line first, so the news is read until the one
        // for the win comes.
        for (string? reward = null; reward != "MiniGameWon";)
            reward = (string?)news.Expect("100")["rewardId"];
        Assert.All(clients, client => Assert.Equal(1, Control.ProgressOf(client.ProfileId)["daily_quiz_play"]));
    }

    private static string[] Items(JToken wardrobe) => [.. wardrobe["items"]!.Select(item => (string)item["lookUpId"]!)];

    private string Id(int player) => clients[player].ProfileId;

    private long Coins(int player) => Control.BalanceOf(Id(player), "soft");

    /// <summary>Goes on from the start of a round, and gives what each was dealt.</summary>
    private async Task<string[][]> BeginDressing()
    {
        // Fits only at round_start: the first wait brings the theme, the second one the wardrobes.
        await Pass();
        Assert.StartsWith("DRESSUP_", (string?)(await All("dressup:chal"))["theme"]);
        await Pass();
        // WhenAll keeps the order of the players, so entry 2 of the result is what carla was
        // dealt.
        return await Task.WhenAll(players.Select(async player => Items(await player.Hears("dressup:wardrobe"))));
    }

    /// <summary>What all have heard, which must be the same.</summary>
    private async Task<JToken> All(string name)
    {
        var heard = await Task.WhenAll(players.Select(player => player.Hears(name)));
        // The whole content is compared as text, so a list in another order would count as a
        // difference, too.
        Assert.Single(heard.Select(content => content.ToString()).Distinct());
        return heard[0];
    }

    /// <summary>Whoever comes back is told how the game stands after it has stored what was to be stored before.</summary>
    private async Task AllIsStored()
    {
        // Dora is always the one who joins again, so her old contestant is no longer in the list
        // afterwards.
        players[3] = await Contestant.Join(Backend, clients[3], "dressup");
        await players[3].Hears("dressup:init");
    }

    private async Task Next(string state)
    {
        // Time passes before anybody looks, so the game has to stand one step before the state
        // that is asked for.
        await Pass();
        await Task.WhenAll(players.Select(player => player.Sees(state)));
    }

    /// <summary>Long enough for any phase.</summary>
    private Task Pass(double seconds = 95) => Contestant.LetTimePass(Control, players, seconds);
}
