/*
 * Runs a quiz as a chain of timed steps, each of which names the next one and its delay through
 * Announce or Plan. BeginGame leads to BeginRound; then BeginTurn, Ask, TakeAnswers, Reveal and
 * EndTurn repeat for five turns, until EndRound pays the players and starts another round or ends
 * the game. Clients' answers come through Hear and residents' through Think, and both pass the
 * checks in Answer. Standings and skills are keyed by profile id and so outlast a departure, while
 * answers and asked belong to the present question.
 */
using LocalBackend.Rewards;
using LocalBackend.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>A quiz of three rounds with five questions each. A correct answer brings points, and a quick one brings more.</summary>
internal sealed class QuizGame(GameRoom room, QuizDeck deck, GameRewards rewards) : GameOfRounds(room, rewards, toSettle: 4)
{

    private const int Turns = 5;
    private const int PointsForRight = 100;
    private const int MostPointsForSpeed = 100;

    // How many seconds each phase takes, long enough for clients to show each step and for players to read and to answer.
    private const double ToBegin = 1;
    private const double ToAnnounceRound = 3.5;
    private const double ToClear = 0.8;
    private const double ToRead = 3;
    private const double ToAnswer = 10;
    /// <summary>
    /// Added to the ten seconds for answering, so an answer within the first 0.4 seconds still gets
    /// all points for speed.
    /// </summary>
    private const double ToBeLate = 0.4;
    private const double ToHoldBreath = 0.8;
    private const double ToReveal = 5;
    private const double ToReward = 6;

    private readonly Dictionary<string, QuizStanding> standings = [];
    private readonly Dictionary<string, double> skills = [];
    private readonly Dictionary<GamePlayer, int> answers = [];

    private int turn;
    private string[] choices = [];
    private QuizQuestion? question;
    private bool isOpen;

    /// <summary>When the time for answering is over. An answer may arrive later by the delay of its player's line.</summary>
    private DateTimeOffset end;

    /// <summary>The players who have seen the present question from its beginning.</summary>
    private List<GamePlayer> asked = [];

    public override bool IsOpenToResidents => Phase == GamePhase.WaitingForPlayers;

    public override void Enter(GamePlayer player)
    {
        base.Enter(player);
        // TryAdd keeps the standing of somebody who comes back during the same game, with its
        // points and its mark for a paid round.
        standings.TryAdd(player.ProfileId, new QuizStanding(player.Resident is not null));
        if (player.Resident is null)
        {
            player.Send(QuizMessage.Init, Describe());
            Room.Ask(change => QuizSkills.Of(change.Db, player.ProfileId), skill => skills[player.ProfileId] = skill);
        }

        if (Phase == GamePhase.WaitingForPlayers)
            BeginSoon();
    }

    public override void Leave(GamePlayer player)
    {
        base.Leave(player);
        // Somebody who has left must not hold up the reveal. An answer already given stays in
        // answers.
        asked.Remove(player);
        if (Phase == GamePhase.WaitingForPlayers)
            BeginSoon();
        else if (isOpen)
            RevealSoonIfAllAnswered();
        else if (Phase == GamePhase.GameEnd)
            GoOnIfAllAreReady();
    }

    public override void Hear(GamePlayer player, string name, JObject content)
    {
        switch (name)
        {
            case QuizMessage.Answer:
                Answer(player, content.Number("answer"));
                break;
            case QuizMessage.PlayAgain when IsNowReady(player):
                Room.SendToOthers(player, QuizMessage.PlayAgain, new JObject { ["sessionId"] = player.SessionId });
                GoOnIfAllAreReady();
                break;
        }
    }

    /// <summary>Chooses the resident whose skill is closest to the average of the players.</summary>
    public override GameGuest Choose(IReadOnlyList<GameGuest> free)
    {
        // A skill that has not been loaded yet counts as 0. Average throws on an empty sequence,
        // so Room.People must not be empty.
        var skill = Room.People.Average(player => skills.GetValueOrDefault(player.ProfileId));
        return free.MinBy(guest => Math.Abs(guest.Resident.QuizRight - skill))!;
    }

    protected override GameStanding StandingOf(GamePlayer player) => standings[player.ProfileId];

    /// <summary>
    /// In the last turn, a player's part of the round is done once the answer is in or the reveal
    /// has closed the question.
    /// </summary>
    protected override bool HasDonePart(GamePlayer player) => turn == Turns
        && Phase is GamePhase.WaitingForAnswer or GamePhase.TurnEnd or GamePhase.RoundEnd && (!isOpen || answers.ContainsKey(player));

    /// <summary>
    /// Pays without telling the player. Reward marks the round as paid, so EndRound can later send
    /// the scores without paying the parts again.
    /// </summary>
    protected override void RewardRound(GamePlayer player) => Reward(player.ProfileId, standings[player.ProfileId], scores: null);

    protected override void BeginGame()
    {
        // Drops the standings of those who are away, so they come back to a new game with nothing.
        standings.Clear();
        foreach (var player in Room.Players)
            standings[player.ProfileId] = new QuizStanding(player.Resident is not null);
        Round = 0;
        Announce(GamePhase.GameStart, ToBegin, BeginRound);
    }

    private void BeginRound()
    {
        (Round, turn) = (Round + 1, 0);
        foreach (var standing in standings.Values)
            standing.BeginRound();
        Announce(GamePhase.RoundStart, ToAnnounceRound, BeginTurn);
    }

    private void BeginTurn() => Announce(GamePhase.TurnStart, ToClear, Ask);

    private void Ask()
    {
        turn++;
        // Levels follow rounds: round 2 draws from level 2, so the deck needs questions for each
        // round's number. The delegate uses the local variable because the next turn overwrites
        // the field.
        var drawn = question = deck.Draw(Round);
        Room.Ask(change => deck.Store(change.Db, drawn));
        choices = [question.Right, .. question.Wrong];
        Room.Random.Shuffle(choices);
        answers.Clear();
        asked = [.. Room.Players];
        Room.SendToAll(QuizMessage.Question, new JObject { ["question"] = question.Key, ["answers"] = new JArray(choices) });
        Announce(GamePhase.ShowChallenge, ToRead, TakeAnswers);
    }

    private void TakeAnswers()
    {
        // Set before the phase changes, since HasDonePart takes a closed question in the last turn
        // as finished.
        isOpen = true;
        Announce(GamePhase.WaitingForAnswer, ToAnswer + ToBeLate, RevealWhenAllHasArrived);
        end = Next!.Due;
        foreach (var player in asked)
        {
            if (player.Resident is { } resident)
                Think(player, resident.QuizRight, resident.QuizSeconds);
        }
    }

    /// <summary>Whether an answer that the player has given in time can still arrive.</summary>
    private bool MayAnswer(GamePlayer player) => !answers.ContainsKey(player) && Room.Now <= end + player.Delay;

    /// <summary>
    /// Waits for the slowest line that still owes an answer: delays of 0.1 and 0.3 seconds mean
    /// 0.3. If nobody owes one, DefaultIfEmpty yields zero, where Max alone would throw. Dividing
    /// by the span of one second gives the plain number that Plan takes.
    /// </summary>
    private void RevealWhenAllHasArrived() =>
        Plan(asked.Where(MayAnswer).Select(player => player.Delay).DefaultIfEmpty().Max() / Room.Span(1), Reveal);

    /// <summary>Plans a resident's answer. The resident begins to think when the question appears, and may be too slow.</summary>
    private void Think(GamePlayer player, double right, double seconds)
    {
        // The random factor lies between 2/3 and 4/3. A resident with 6 seconds therefore takes 4
        // to 8, of which the 3 for reading are already over, so 1 to 5 remain.
        var time = (seconds * (2 + (2 * Room.Random.NextDouble())) / 3) - ToRead;
        var isRight = Room.Random.NextDouble() < right;
        // A wrong choice lies at least one and at most Length - 1 places after the correct one,
        // wrapping round, so it cannot hit it. With three choices and 3 correct, a step of 1 gives
        // (3 + 1 - 1) % 3 + 1 = 1, and a step of 2 gives 2.
        var choice = isRight ? RightAnswer() : (RightAnswer() + Room.Random.Next(1, choices.Length) - 1) % choices.Length + 1;
        var thought = question;
        Room.After(Math.Max(time, 0.5 + Room.Random.NextDouble()), () =>
        {
            // The quiz may have moved on to another question by now, to which this choice would
            // not belong.
            if (thought == question)
                Answer(player, choice);
        });
    }

    /// <summary>
    /// Counted from 1, like the choices that clients send. Without a question IndexOf gives -1 and
    /// the result is 0, which Answer refuses as a choice.
    /// </summary>
    private int RightAnswer() => Array.IndexOf(choices, question?.Right) + 1;

    private void Answer(GamePlayer player, int choice)
    {
        if (!isOpen || choice < 1 || choice > choices.Length || !asked.Contains(player) || !MayAnswer(player))
            return;

        answers[player] = choice;
        var left = (end + player.Delay - Room.Now) / Room.Span(ToAnswer);
        // Integer division rounds the points for speed down to tens: with 0.625 of the time left,
        // 62 becomes 60 and the answer brings 160. A correct answer brings 100 to 200, so 0 can
        // only mean a wrong one.
        var points = choice == RightAnswer() ? PointsForRight + ((int)(Math.Clamp(left, 0, 1) * MostPointsForSpeed) / 10 * 10) : 0;
        standings[player.ProfileId].Answer(points);
        Room.SendToAll(QuizMessage.Answer, new JObject { ["sessionId"] = player.SessionId });
        RevealSoonIfAllAnswered();
    }

    private void RevealSoonIfAllAnswered()
    {
        if (!asked.Exists(MayAnswer))
            Plan(ToHoldBreath, Reveal);
    }

    /// <summary>Shows the correct answer and the scores until the turn ends.</summary>
    private void Reveal()
    {
        isOpen = false;
        var right = RightAnswer();
        Room.SendToAll(QuizMessage.Reveal, new JObject
        {
            ["correctAnswer"] = right,
            ["winners"] = new JArray(answers.Where(answer => answer.Value == right).Select(answer => answer.Key.ProfileId)),
            ["playerScores"] = Scores(),
        });
        Plan(ToReveal, EndTurn);
    }

    private void EndTurn() => Announce(GamePhase.TurnEnd, 0, turn < Turns ? BeginTurn : EndRound);

    /// <summary>Ends a round. Everybody who has answered a question is paid, even after losing the connection.</summary>
    private void EndRound()
    {
        foreach (var (profileId, standing) in standings.Where(entry => !entry.Value.IsResident && (entry.Value.AnsweredInRound > 0 || Find(entry.Key) is not null)))
            Reward(profileId, standing, RoundScores());
        Announce(GamePhase.RoundEnd, ToReward, Round < Rounds ? BeginRound : EndGame);
    }

    /// <summary>
    /// Pays a player one part of the round's fame for each correct answer. The coins are paid
    /// with the first one, so they do not depend on the number. Only with the scores is the player told.
    /// </summary>
    private void Reward(string profileId, QuizStanding standing, JArray? scores)
    {
        var isDue = !standing.IsRoundPaid;
        standing.IsRoundPaid = true;
        // Copied before the delegates are handed over, so that a reset in BeginRound cannot change
        // what they pay.
        var (right, answered, whole) = (standing.RightInRound, standing.AnsweredInRound, Rewards.Part(Round - 1, Rounds));
        var parts = Enumerable.Range(0, Turns).Select(index => GameRewards.Share(new Amounts(whole.Fame), index, Turns)).ToArray();
        parts[0] += new Amounts(Coins: whole.Coins);
        Room.Ask(
            change =>
            {
                if (isDue)
                    QuizSkills.Add(change.Db, profileId, right, answered);
                if (isDue && answered > 0)
                    Rewards.CountRound(change, profileId);
                // Having answered nothing counts as paid, so isDayPaid stays false for a player
                // who only watched.
                return answered == 0 || Rewards.Pay(change, profileId, standing, parts.Take(isDue ? right : 0));
            },
            isPaid => (scores is null ? null : Find(profileId))?.Send(QuizMessage.RoundEnd, new JObject
            {
                ["playerRoundScores"] = scores,
                ["rewardParts"] = new JArray(parts.Select(part => isPaid ? part : default).Select(part => new JObject { ["xp"] = part.Fame, ["softCurrency"] = part.Coins })),
                ["isDayPaid"] = !isPaid,
            }));
    }

    /// <summary>Finds a player in the room; null if the player is away.</summary>
    private GamePlayer? Find(string profileId) => Room.People.FirstOrDefault(player => player.ProfileId == profileId);

    private void EndGame()
    {
        Finish(QuizMessage.GameEnd);
        Announce(GamePhase.GameEnd, ToShowResults, GoOn);
    }

    /// <summary>
    /// Lets somebody who joins in the middle catch up. Before the first question its key is null
    /// and the choices are empty.
    /// </summary>
    private JObject Describe() => new()
    {
        ["state"] = Phase,
        ["question"] = question?.Key,
        ["answers"] = new JArray(choices),
        ["currentTurn"] = turn,
        ["currentRound"] = Round,
        ["playerScores"] = Scores(),
        ["turnsPerRound"] = Turns,
        ["roundsPerGame"] = Rounds,
        ["timeToAnswerInSeconds"] = Room.Span(ToAnswer).TotalSeconds,
        ["gameEndStateDurationSeconds"] = Room.Span(ToShowResults).TotalSeconds,
    };

    /// <summary>
    /// Relies on Enter and BeginGame having given each player in the room a standing, as the lookup
    /// throws without one.
    /// </summary>
    private JArray RoundScores() => new(Room.Players.Select(player => (player.ProfileId, Standing: standings[player.ProfileId])).Select(entry => new JObject
    {
        ["profileId"] = entry.ProfileId,
        ["totalScore"] = entry.Standing.Score,
        ["roundScore"] = entry.Standing.RoundScore,
        ["correctAnswersThisRound"] = entry.Standing.RightInRound,
    }));
}
