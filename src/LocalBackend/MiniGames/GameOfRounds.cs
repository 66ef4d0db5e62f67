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

    protected string Phase { get; private set; } = GamePhase.WaitingForPlayers;

    /// <summary>Number of the present round, from 1; 0 before the first round.</summary>
    protected int Round { get; set; }

    protected GameRewards Rewards => rewards;

    /// <summary>Ends the present phase; null if it has no planned end.</summary>
    protected GameAlarm? Next { get; private set; }

    private double ToWait => Room.Players.Count >= GameRoom.Places ? toSettle : ToGather;

    protected abstract void BeginGame();

    protected abstract int ScoreOf(GamePlayer player);

    /// <summary>
    /// Whether the player is paid for this game, which depends on the number of games today. Null if the player has not taken part.
    /// </summary>
    protected abstract bool? IsPaid(GamePlayer player);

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
        var best = Room.Players.Select(ScoreOf).DefaultIfEmpty().Max();
        var winners = Room.Players.Where(player => best > 0 && ScoreOf(player) == best).Select(player => player.ProfileId).ToArray();
        var players = Room.People.Where(player => IsPaid(player) is not null).ToDictionary(player => player.ProfileId, player => IsPaid(player) == true);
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
}
