using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>A game of three rounds, which consist of phases. It starts again and again while players stay.</summary>
/// <param name="toSettle">Seconds between the arrival of the last player and the start of a full game, in which clients show that player.</param>
internal abstract class GameOfRounds(GameRoom room, GameRewards rewards, double toSettle) : MiniGame(room)
{
    protected const int Rounds = 3;
    protected const double ToShowResults = 20;

    private const double ToGather = 12;

    private readonly HashSet<GamePlayer> ready = [];

    /// <summary>
    /// Players who have left after their part in the present round. They get what staying would have brought: most of it at once, and the rest when the
    /// winner is known.
    /// </summary>
    private readonly List<GamePlayer> early = [];

    public override bool OwesSomebody => early.Count > 0 && Phase != GamePhase.GameEnd && !(Phase == GamePhase.RoundEnd && Round < Rounds);

    protected string Phase { get; private set; } = GamePhase.WaitingForPlayers;

    /// <summary>Number of the present round, from 1; 0 before the first round.</summary>
    protected int Round
    {
        get;
        set
        {
            field = value;
            early.Clear();
        }
    }

    /// <summary>All whose scores count: those who are there, and those who have left after their part in the round.</summary>
    protected IEnumerable<GamePlayer> Contenders => Room.Players.Concat(early);

    protected GameRewards Rewards => rewards;

    /// <summary>Ends the present phase; null if it has no planned end.</summary>
    protected GameAlarm? Next { get; private set; }

    private double ToWait => Room.Players.Count >= GameRoom.Places ? toSettle : ToGather;

    public override void Enter(GamePlayer player) => early.RemoveAll(former => former.ProfileId == player.ProfileId);

    public override void Leave(GamePlayer player)
    {
        if (player.Resident is not null || !HasDonePart(player))
            return;

        early.Add(player);
        RewardRound(player);
        if (Round == Rounds && StandingOf(player) is { HasPlayed: true } standing)
            Room.Ask(change => rewards.CountGame(change, player.ProfileId, standing));
    }

    protected abstract void BeginGame();

    protected abstract GameStanding StandingOf(GamePlayer player);

    /// <summary>Whether the player has nothing more to do in the present round.</summary>
    protected abstract bool HasDonePart(GamePlayer player);

    /// <summary>Rewards a player who has left for the present round, unless that has happened already.</summary>
    protected abstract void RewardRound(GamePlayer player);

    protected virtual void Go(string phase, double seconds, Action then)
    {
        Phase = phase;
        Plan(seconds, then);
    }

    protected void Announce(string phase, double seconds, Action then)
    {
        Go(phase, seconds, then);
        Room.SendToAll(GameMessage.State, new JObject { ["newState"] = phase });
    }

    protected void Plan(double seconds, Action then)
    {
        Next?.Cancel();
        Next = Room.After(seconds, then);
    }

    protected void BeginSoon() => Plan(ToWait, BeginGame);

    /// <summary>Ends the game: sends the scores and pays the winners.</summary>
    protected void Finish(string message)
    {
        ready.Clear();
        Room.SendToAll(message, new JObject { ["playerScores"] = Scores() });
        string[] winners = [.. BestOf(Room.Players).Union(BestOf(Contenders).Intersect(early)).Select(player => player.ProfileId)];
        var players = Contenders.Where(player => player.Resident is null && StandingOf(player).HasPlayed).ToDictionary(player => player.ProfileId, StandingOf);
        Room.Ask(change => rewards.End(change, players, winners));
    }

    /// <summary>Marks a player as ready for the next game. Returns false if that is already known or the present game is not over.</summary>
    protected bool IsNowReady(GamePlayer player) => Phase == GamePhase.GameEnd && ready.Add(player);

    protected void GoOnIfAllAreReady()
    {
        if (Room.People.All(ready.Contains))
            GoOn();
    }

    protected void GoOn()
    {
        if (Room.People.Any())
            Announce(GamePhase.WaitingForPlayers, ToWait, BeginGame);
        else
            Room.ForgetThoseWhoLeft();
    }

    /// <summary>The scores of all players, the best first.</summary>
    protected JArray Scores() => new(Room.Players.OrderByDescending(ScoreOf).Select(player => new JObject
    {
        ["profileId"] = player.ProfileId,
        ["score"] = ScoreOf(player),
    }));

    private int ScoreOf(GamePlayer player) => StandingOf(player).Score;

    private IEnumerable<GamePlayer> BestOf(IEnumerable<GamePlayer> players) =>
        players.Where(player => ScoreOf(player) > 0).GroupBy(ScoreOf).MaxBy(score => score.Key) ?? Enumerable.Empty<GamePlayer>();
}
