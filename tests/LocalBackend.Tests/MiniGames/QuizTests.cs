/*
 * Plays quiz games on a running backend and checks who gets into which game, what a block or a
 * lost line does to a place, which answers score and what is paid. InitializeAsync only registers
 * four clients; a test seats those it needs with Contestant.Join or Enter and adds them to the
 * shared players list. Next, All and LetTimePass go through that whole list, so it should hold
 * only players who are still connected. A turn goes from turn_start over quiz:chal and
 * waiting_for_answer to quiz:reveal, and the tests move the clock with LetTimePass to get from one
 * to the next.
 */
using LocalBackend.Tests.Rooms;
using LocalBackend.Tests.Social;
using Newtonsoft.Json.Linq;
using Plays;

namespace LocalBackend.Tests.MiniGames;

public sealed class QuizTests() : BackendFixture(new BackendSettings { GameDelay = Contestant.Slowness() })
{
    private static readonly string[] Names = ["anna", "bert", "carla", "dora"];

    // Holds the right answers in the form in which quiz:chal lists them, so that a test can find
    // the right one among the three. An entry with the id a7 and 2 as right would become
    // QUIZ_A7_2.
    private static readonly HashSet<string> RightAnswers =
        [.. new ContentFiles(new LocalBackendOptions().ContentFolder).Json("seed/quiz.json", new JArray()).Select(entry => $"QUIZ_{(string)entry["id"]!}_{entry["right"]}".ToUpperInvariant())];

    private readonly List<PlayerClient> clients = [];
    private readonly List<Contestant> players = [];

    public override async Task InitializeAsync()
    {
        await base.InitializeAsync();
        foreach (var name in Names)
            clients.Add(await Registered(name));
        await Visitor.Dress(clients[0]);
    }

    public override async Task DisposeAsync()
    {
        foreach (var player in players)
            await player.DisposeAsync();
        await base.DisposeAsync();
    }

    [Fact]
    public async Task Players_who_have_blocked_each_other_get_different_games()
    {
        var first = (string?)(await Contestant.Reserve(Backend, clients[0], "quiz")).Json["roomId"];
        // Anna has her place already, so bert must be led to another game and be refused when he
        // asks for hers by its id. Carla, who has blocked nobody, may still enter it.
        Control.Block(clients[0].ProfileId, clients[1].ProfileId);

        Assert.NotEqual(first, (string?)(await Contestant.Reserve(Backend, clients[1], "quiz")).Json["roomId"]);
        Assert.Equal((403, "shutOut"), await Refusal(clients[1], first!));
        Assert.Equal(200, (await Contestant.Reserve(Backend, clients[2], "quiz", first)).Status);

        players.Add(await Contestant.Join(Backend, clients[0], "quiz"));
        players.Add(await Contestant.Join(Backend, clients[2], "quiz"));
        // This block falls on two who are playing together: the blocked one is sent out, and the
        // blocker stays.
        Control.Block(clients[2].ProfileId, clients[0].ProfileId);
        await players[0].Disconnected;
        Assert.False(players[1].Disconnected.IsCompleted);
    }

    [Fact]
    public async Task A_block_sends_a_player_out_of_one_game_a_day_whoever_blocks_him()
    {
        var anna = clients[0];
        // The number tells who has to go, 0 for anna and 1 for the blocker. The first block sends
        // anna out. After that she stays and the blocker goes, whether it is bert again or carla
        // for the first time.
        foreach (var (blocker, leaver) in ((PlayerClient, int)[])[(clients[1], 0), (clients[1], 1), (clients[2], 1)])
        {
            Contestant[] both = [await Contestant.Join(Backend, anna, "quiz"), await Contestant.Join(Backend, blocker, "quiz")];
            players.AddRange(both);

            Control.Block(blocker.ProfileId, anna.ProfileId);

            await both[leaver].Disconnected;
            Assert.False(both[1 - leaver].Disconnected.IsCompleted);
            // The block is taken back, as bert and anna could not meet in one game in the next
            // turn otherwise.
            await blocker.Send(HttpMethod.Delete, "profilerelationships", $"/v2/profiles/{blocker.ProfileId}/relationships/blocked/{anna.ProfileId}");
            await both[1 - leaver].Leave();
        }
    }

    [Fact]
    public async Task Who_never_comes_sends_nobody_out_and_keeps_nobody_out_for_long()
    {
        var (anna, bert) = (clients[0], clients[1]);
        players.Add(await Contestant.Join(Backend, anna, "quiz"));
        var game = await GameOf(anna);

        // He is not there, but a place is kept for him.
        await Contestant.Reserve(Backend, clients[2], "quiz");
        Control.Block(clients[2].ProfileId, anna.ProfileId);
        // Gives the block time to take effect before the check that nothing has happened to anna.
        await players[0].IsHeard();
        Assert.False(players[0].Disconnected.IsCompleted);

        PlayerClient[] phantoms = [clients[3], await Registered("emil"), await Registered("fred")];
        // Anna and three phantoms fill the four places, so bert gets 409 at first; carla's place
        // must have gone with her block. After 61 seconds the kept places have lapsed. A phantom
        // who asks again still gets 200, but no place is kept from others for him, so bert gets
        // in.
        foreach (var isFull in (bool[])[true, false, false])
        {
            foreach (var phantom in phantoms)
                Assert.Equal(200, (await Contestant.Reserve(Backend, phantom, "quiz", game)).Status);
            Assert.Equal(isFull ? 409 : 200, (await Contestant.Reserve(Backend, bert, "quiz", game)).Status);
            Control.AdvanceClock(TimeSpan.FromSeconds(61));
            await players[0].IsHeard();
        }

        // Who has let a place go by gets in all the same while there is room.
        players.Add(await Contestant.Join(Backend, phantoms[0], "quiz"));
        Assert.Equal(game, await GameOf(phantoms[0]));
    }

    [Fact]
    public async Task All_see_the_same_game_and_only_first_answers_in_time_count()
    {
        foreach (var client in clients)
            players.Add(await Contestant.Join(Backend, client, "quiz"));
        await Next("game_start");
        // The coins announced at the end of each round are added up in earned and finally compared
        // with what the balances have gained.
        var (earned, before) = (new long[Names.Length], Names.Select((_, index) => Coins(index)).ToArray());
        for (var round = 0; round < 3; round++)
        {
            await Next("round_start");
            for (var turn = 0; turn < 5; turn++)
            {
                await Next("turn_start");
                await LetTimePass();
                Assert.Equal(3, (await All("quiz:chal"))["answers"]!.Distinct().Count());
                // The challenge is only being shown, so this must not count. Where 3 is right,
                // anna would otherwise win beside carla.
                await players[0].Says("quiz:answer", new { answer = 3 });

                // By the time that his line comes back, the answer has come too early.
                await players[0].Says("chatv2:send", new { message = "Three" });
                await players[0].Hears("chatv2:response");
                await Next("waiting_for_answer");
                await AnswerInTheirOrder();

                await LetTimePass();
                var reveal = await All("quiz:reveal");
                // The player at index i has given answer i + 1, so just one can be right. If it is
                // 2, that is bert alone, although anna changed to 2 after her first answer.
                Assert.Equal(clients[(int)reveal["correctAnswer"]! - 1].ProfileId, Assert.Single(reveal["winners"]!));
            }

            await LetTimePass();
            foreach (var (index, player) in players.Index())
            {
                var end = await player.Hears("quiz:roundend");
                var right = (int)end["playerRoundScores"]![index]!["correctAnswersThisRound"]!;
                // One part is paid for each right answer, from the start of the list: with 2
                // right, the first two parts are added and the rest is left out.
                earned[index] += end["rewardParts"]!.Take(right).Sum(part => (long)part["softCurrency"]!);
            }
        }

        await LetTimePass();
        var scores = (await All("quiz:gameend"))["playerScores"]!.Select(entry => (int)entry["score"]!).ToArray();
        Assert.Equal(scores.OrderDescending(), scores);
        // Each of the 3 × 5 questions has one winner with 100 to 200 points, so all scores
        // together lie between 1500 and 3000.
        Assert.InRange(scores.Sum(), 15 * 100, 15 * 200);
        Assert.Equal(earned, Names.Select((_, index) => Coins(index) - before[index]));
    }

    [Theory]
    [InlineData(1, false)]
    [InlineData(3, false)]
    [InlineData(3, true)]
    public async Task Whoever_leaves_after_his_last_answer_gets_what_staying_would_have_brought(int rounds, bool isSomebodyElseThere)
    {
        foreach (var client in clients.Take(isSomebodyElseThere ? 2 : 1))
            players.Add(await Contestant.Join(Backend, client, "quiz"));
        await using var news = await PresenceLine.Open(Backend, clients[0], "run");
        news.Expect("11");
        var coins = Coins(0);
        await Next("game_start");
        for (var round = 1; round <= rounds; round++)
        {
            // AnswerRound stops at the fifth answer, so the round before must be brought to its
            // end here. The last one stays open, and the player leaves in the middle of it.
            if (round > 1)
                await EndRound();
            await AnswerRound(isRight: true);
        }

        await players[0].Leave();

        // Three rounds bring 8 coins and one game for the day. One round brings 2 coins and no
        // game, as 1 / 3 is 0 in whole numbers.
        var brought = (rounds == 3 ? 8 : 2, rounds / 3);
        // The pay is booked some time after he has left, so both numbers are polled until they fit
        // exactly.
        while ((Coins(0) - coins, Control.ProgressOf(clients[0].ProfileId).GetValueOrDefault("daily_quiz_play")) != brought)
            await Task.Delay(20);

        // Who has won is known when the other one has finished, too.
        while (isSomebodyElseThere && !players[1].HasHeard().Contains("quiz:gameend"))
        {
            // The first player is gone, so only the other one is passed on. He answers nothing,
            // and the clock alone takes him to the end.
            await Contestant.LetTimePass(Control, players.Skip(1), seconds: 15);
            await Task.Delay(100);
        }

        for (string? reward = null; rounds == 3 && reward != "MiniGameWon";)
            reward = (string?)news.Expect("100")["rewardId"];
        // Checked once more after the game has ended, as its end must not pay the first player
        // again.
        Assert.Equal(brought, (Coins(0) - coins, Control.ProgressOf(clients[0].ProfileId).GetValueOrDefault("daily_quiz_play")));
    }

    [Fact]
    public async Task Only_games_that_have_brought_something_count_for_the_day_and_the_first_one_too_many_says_so()
    {
        // Seven games are counted beforehand. The next one has no right answer and does not count,
        // so the one after it is still paid as the eighth, and the third is one too many.
        for (var game = 0; game < 7; game++)
            Control.PlayGame(clients[0].ProfileId);
        foreach (var (isRight, isPaid) in new[] { (false, true), (true, true), (true, false) })
        {
            players.Add(await Contestant.Join(Backend, clients[0], "quiz"));
            // Next and All wait for everybody in the list, so the contestant of the game before
            // has to go.
            players.RemoveRange(0, players.Count - 1);
            await Next("game_start");
            var coins = Coins(0);
            await AnswerRound(isRight);
            var end = await EndRound();

            // The parts show what a right answer would have brought, so they are above zero in the
            // first game, too, although nothing was earned there. The balance is checked
            // separately for that.
            Assert.Equal((isPaid, !isPaid), (end["rewardParts"]!.Any(part => (int)part["softCurrency"]! > 0), (bool?)end["isDayPaid"] == true));
            Assert.Equal(isPaid && isRight, Coins(0) > coins);
            await players[0].Leave();
            // He has to be out before he joins again, or he could be led back to the game he has
            // just left.
            await IsOutside(clients[0]);
        }
    }

    [Fact]
    public async Task Whoever_loses_his_line_finds_his_place_and_his_points_again()
    {
        foreach (var client in clients)
            players.Add(await Contestant.Join(Backend, client, "quiz"));
        foreach (var state in (string[])["game_start", "round_start", "turn_start", "show_challenge", "waiting_for_answer"])
            await Next(state);
        await AnswerInTheirOrder();
        await LetTimePass();
        var reveal = await players[3].Hears("quiz:reveal");
        // Dora's answer 4 cannot be right, so the winner is one of the other three, and her line
        // stays up to follow the game.
        var winner = clients.FindIndex(client => client.ProfileId == (string?)reveal["winners"]![0]);

        // The reveal still belongs to waiting_for_answer, so that state is not awaited again. The
        // two after it are reached by the LetTimePass at the end of each turn of the loop.
        foreach (var state in (string[])["waiting_for_answer", "turn_start", "show_challenge"])
        {
            if (state != "waiting_for_answer")
                await players[3].Sees(state);
            Control.DropSockets(clients[winner].ProfileId);
            await players[winner].Disconnected;
            await players[3].Hears("20090");
            players[winner] = await Contestant.Join(Backend, clients[winner], "quiz");

            var game = await players[winner].Hears("quiz:init");
            Assert.Equal(state, (string?)game["state"]);
            // Only one question has been revealed and only he had it right, so he heads the list
            // with its 100 to 200 points.
            Assert.InRange((int)game["playerScores"]![0]!["score"]!, 100, 200);
            Assert.Equal(clients[winner].ProfileId, (string?)game["playerScores"]![0]!["profileId"]);
            await LetTimePass();
        }
    }

    [Fact]
    public async Task Whoever_sits_far_away_has_as_much_time_to_answer_as_the_others()
    {
        using var line = new SlowLine(Backend.Address);
        players.Add(await Contestant.Join(Backend, clients[0], "quiz"));
        players.Add(await Contestant.Join(Backend, clients[1], "quiz", line));
        line.Delay = TimeSpan.FromSeconds(0.5);
        // The delay is set after joining, so a ping has to cross the slow line before the backend
        // can allow for it.
        await players[1].IsPinged();
        foreach (var state in (string[])["game_start", "round_start", "turn_start"])
            await Next(state);
        await LetTimePass();
        var answers = (await All("quiz:chal"))["answers"]!.Values<string>().ToList();
        await Next("waiting_for_answer");

        // After 11.2 seconds it is too late for anna but not yet for bert, whose half second on
        // the way is made up for. Both give the right answer, so the time alone decides who wins.
        await Contestant.LetTimePass(Control, players, seconds: 11.2);
        foreach (var player in players)
            await player.Says("quiz:answer", new { answer = answers.FindIndex(RightAnswers.Contains!) + 1 });
        await LetTimePass();

        Assert.Equal(clients[1].ProfileId, (string?)(await All("quiz:reveal"))["winners"]!.Single());
    }

    [Fact]
    public async Task Only_four_play_one_game_and_nobody_in_the_name_of_another()
    {
        var fifth = await Registered("emil");
        clients.Add(fifth);
        foreach (var client in clients)
            players.Add(await Contestant.Join(Backend, client, "quiz"));
        // Reserving for somebody who is playing gives the room that he is in.
        var full = (string)(await Contestant.Reserve(Backend, clients[0], "quiz")).Json["roomId"]!;
        Assert.NotEqual(full, (string?)(await Contestant.Reserve(Backend, fifth, "quiz")).Json["roomId"]);
        Assert.Equal((409, "roomFull"), await Refusal(fifth, full));
        Assert.Equal((404, "roomNotFound"), await Refusal(fifth, "gone"));

        var address = (string)(await Contestant.Reserve(Backend, fifth, "quiz")).Json["hostUrl"]!;
        await using var stranger = await Contestant.Connect(fifth, address, "nonsense");
        Assert.Equal(2, (int)(await stranger.Hears("2007"))["errorReason"]!);
        // He has been turned away already, so going on with 1000 must not bring him a 2000. That
        // is checked last, to leave time for one to arrive.
        await stranger.Says("1000");
        // Emil's own address with just the room exchanged for the full one: a place kept in one
        // game must not open another.
        await using var uninvited = await Contestant.Connect(fifth, address.Replace((string)(await Contestant.Reserve(Backend, fifth, "quiz")).Json["roomId"]!, full));
        await uninvited.Says("1000");
        Assert.False((bool)(await uninvited.Hears("2000"))["success"]!);
        Assert.DoesNotContain("2000", stranger.HasHeard());
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(true, true)]
    public async Task A_game_is_over_when_the_last_player_leaves_it_but_not_when_he_loses_his_line(bool losesHisLine, bool leaves)
    {
        var game = await Enter(clients[0]);
        if (losesHisLine)
        {
            Control.DropSockets(clients[0].ProfileId);
            await IsOutside(clients[0]);
            // He goes back to the same game first, since only somebody who is inside can leave it.
            if (leaves)
                Assert.Equal(game, await Enter(clients[0]));
        }

        if (leaves)
        {
            await players[^1].Leave();
            await IsOutside(clients[0]);
        }

        // Bert is sent to the old game as long as it lives. A lost line keeps it open, and only
        // leaving ends it.
        Assert.Equal(leaves, await GameOf(clients[1]) != game);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task Two_who_leave_together_get_a_new_game_but_who_loses_his_line_finds_the_old_one(bool losesHisLine)
    {
        var game = await Enter(clients[0]);
        Assert.Equal(game, await Enter(clients[1]));

        if (losesHisLine)
            Control.DropSockets(clients[0].ProfileId);
        else
            await players[0].Leave();
        // The first must be out before the second leaves, so that the game is really empty
        // afterwards.
        await IsOutside(clients[0]);
        await players[1].Leave();
        await IsOutside(clients[1]);

        // The old game waits for the first player if his line was lost, even though the other one
        // has left it for good.
        Assert.Equal(losesHisLine, await GameOf(clients[0]) == game);
    }

    private async Task<string> Enter(PlayerClient client)
    {
        var reserved = (await Contestant.Reserve(Backend, client, "quiz")).Json;
        players.Add(await Contestant.Connect(client, (string)reserved["hostUrl"]!));
        // The answer 2000 to this shows that the client is in, so the room is given back only when
        // he has really entered.
        await players[^1].Says("1000");
        await players[^1].Hears("2000");
        return (string)reserved["roomId"]!;
    }

    private async Task IsOutside(PlayerClient client)
    {
        // Leaving and losing a line take effect on the backend a little later than here, so it is
        // asked until it no longer finds the client in a game.
        while (await IsInGame(client))
            await Task.Delay(20);
    }

    // Asking has an effect of its own: it reserves a place for the client in the game whose id it
    // gives.
    private async Task<string> GameOf(PlayerClient client) => (string)(await Contestant.Reserve(Backend, client, "quiz")).Json["roomId"]!;

    // With nobody on its list the invitation reaches no one, but its status tells what is wanted:
    // 404 if the client is in no game.
    private async Task<bool> IsInGame(PlayerClient client) =>
        (await client.Post("matchmaker", $"/v1/games/{Backend.Settings.GameId}/invite/", new JObject { ["profileIds"] = new JArray() })).Status != 404;

    private async Task<(int Status, string? Reason)> Refusal(PlayerClient client, string roomId)
    {
        var answer = await Contestant.Reserve(Backend, client, "quiz", roomId);
        return (answer.Status, (string?)answer.Json["reasonPhrase"]);
    }

    /// <summary>The first changes his mind, and the fourth gives an answer that there is not.</summary>
    private async Task AnswerInTheirOrder()
    {
        // Three answers are on offer, so 1 to 3 count and dora's 4 does not. That makes three
        // quiz:answer messages and, with her answer still missing, no reveal before the time is
        // up.
        foreach (var (index, player) in players.Index())
            await player.Says("quiz:answer", new { answer = index + 1 });
        await players[0].Says("quiz:answer", new { answer = 2 });
        for (var answer = 0; answer < 3; answer++)
            await players[3].Hears("quiz:answer");
        Assert.DoesNotContain("quiz:reveal", players[3].HasHeard());
    }

    /// <summary>Lets the first player answer all questions of a round. Nobody else does.</summary>
    private async Task AnswerRound(bool isRight)
    {
        await Next("round_start");
        for (var turn = 1; turn <= 5; turn++)
        {
            await Next("turn_start");
            await LetTimePass();
            var answers = (await All("quiz:chal"))["answers"]!.Values<string>().ToList();
            await Next("waiting_for_answer");
            // FindIndex counts from 0 and the answers from 1, hence + 1. For a wrong answer the
            // first one that is not right is taken, so 2 is sent if the right one stands first.
            await players[0].Says("quiz:answer", new { answer = answers.FindIndex(answer => RightAnswers.Contains(answer!) == isRight) + 1 });
            await players[0].IsHeard();
            // The last reveal is left to EndRound, so that a test can also let the player leave at
            // just this point.
            if (turn == 5)
                return;

            await LetTimePass();
            await All("quiz:reveal");
        }
    }

    private async Task<JToken> EndRound()
    {
        // Fits only right after AnswerRound: the first wait brings the fifth reveal, the second
        // one the end of the round.
        await LetTimePass();
        await All("quiz:reveal");
        await LetTimePass();
        return await players[0].Hears("quiz:roundend");
    }

    private long Coins(int player) => Control.BalanceOf(clients[player].ProfileId, "soft");

    /// <summary>What all have heard, which must be the same.</summary>
    private async Task<JToken> All(string name)
    {
        var heard = await Task.WhenAll(players.Select(player => player.Hears(name)));
        // Compared as text, so the order within lists has to agree as well.
        Assert.Single(heard.Select(content => content.ToString()).Distinct());
        return heard[0];
    }

    private async Task Next(string state)
    {
        // The clock moves before anybody looks, so calling this twice for one state would miss it.
        await LetTimePass();
        await Task.WhenAll(players.Select(player => player.Sees(state)));
    }

    // Enough for any single step of the quiz here, the time to answer included.
    private Task LetTimePass() => Contestant.LetTimePass(Control, players, seconds: 15);
}
