using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>Goes from phase to phase through three rounds, and begins anew for as long as somebody stays.</summary>
/// <param name="toSettle">Seconds that the stage needs to show the last who came, before a full game begins.</param>
internal abstract class GameOfRounds(GameRoom room, GameRewards rewards, double toSettle) : MiniGame(room)
{
    protected const int Rounds = 3;
    protected const double ToShowResults = 20;

    private const double ToGather = 12;

    private readonly HashSet<GamePlayer> ready = [];

    protected string Phase { get; private set; } = GamePhase.WaitingForPlayers;

    /// <summary>Counts from 1; 0 before the first.</summary>
    protected int Round { get; set; }

    protected GameRewards Rewards => rewards;

    /// <summary>Rings at the end of the phase.</summary>
    protected GameAlarm? Next { get; private set; }

    private double ToWait => Room.Players.Count >= GameRoom.Places ? toSettle : ToGather;

    protected abstract void BeginGame();

    protected abstract int ScoreOf(GamePlayer player);

    /// <summary>Whether this game is one of those that the player is paid for today; null while he has taken no part.</summary>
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

    /// <summary>Tells the scores and pays the winners.</summary>
    protected void Finish(string message)
    {
        ready.Clear();
        Room.SendToAll(message, new JObject { ["playerScores"] = Scores() });
        var best = Room.Players.Select(ScoreOf).DefaultIfEmpty().Max();
        var winners = Room.Players.Where(player => best > 0 && ScoreOf(player) == best).Select(player => player.ProfileId).ToArray();
        var players = Room.People.Where(player => IsPaid(player) is not null).ToDictionary(player => player.ProfileId, player => IsPaid(player) == true);
        Room.Ask(change =>
        {
            rewards.End(change, players, winners);
            return true;
        });
    }

    /// <summary>Says whether the player has not said so before.</summary>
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

    /// <summary>The best first.</summary>
    protected JArray Scores() => new(Room.Players.OrderByDescending(ScoreOf).Select(player => new JObject
    {
        ["profileId"] = player.ProfileId,
        ["score"] = ScoreOf(player),
    }));
}
