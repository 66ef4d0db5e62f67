using LocalBackend.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>One game with its players. Everything in it happens one after the other; free places are filled with residents.</summary>
internal sealed class GameRoom
{
    public const int Places = 4;

    /// <summary>Seconds for which free places are kept for players, longer where one has friends to invite, and until the next resident comes.</summary>
    private const double UntilFirstResident = 3;
    private const double ToInviteFriends = 10;
    private const double BetweenResidents = 1;

    private readonly Lock gate = new();
    private readonly Backend backend;
    private readonly IReadOnlyList<GameGuest> guests;
    private readonly Predicate<string> isElsewhere;
    private readonly bool hasFriendsToInvite;
    private readonly List<GamePlayer> players = [];
    private readonly List<GameAlarm> alarms = [];
    private readonly Reservations reservations = new(Places);
    private readonly MiniGame game;

    private GameAlarm? nextResident;
    private Task asked = Task.CompletedTask;
    private int lastSessionId;
    private bool isClosed;
    private bool hasEnded;

    public GameRoom(string id, GameKind kind, IReadOnlyList<GameGuest> guests, Backend backend, Predicate<string> isElsewhere, bool hasFriendsToInvite)
    {
        Id = id;
        Type = kind.Type;
        this.guests = guests;
        this.backend = backend;
        (this.isElsewhere, this.hasFriendsToInvite) = (isElsewhere, hasFriendsToInvite);
        game = kind.Open(this);
    }

    public string Id { get; }

    public string Type { get; }

    /// <summary>Those who are here, residents included, in the order in which they came. Only for the rules.</summary>
    public IReadOnlyList<GamePlayer> Players => players;

    public IEnumerable<GamePlayer> People => players.Where(player => player.Resident is null);

    /// <summary>Who plays here with somebody, for other rooms to ask at any time.</summary>
    public IReadOnlyList<string> Residents { get; private set; } = [];

    public Random Random { get; } = new();

    public DateTimeOffset Now => backend.Clock.Now - backend.Settings.GameDelay();

    /// <inheritdoc cref="Room.Describe"/>
    public IReadOnlyList<string> Describe(string profileId, JObject profile)
    {
        lock (gate)
        {
            if (players.Find(player => player.ProfileId == profileId) is not { } changed)
                return [];

            changed.Profile = profile;
            return [.. People.Where(other => other != changed).Select(other => other.ProfileId)];
        }
    }

    public void SendToAll(string name, JToken? content = null) => players.ForEach(player => player.Send(name, content));

    public void SendToOthers(GamePlayer sender, string name, JToken? content = null)
    {
        foreach (var player in players)
        {
            if (player != sender)
                player.Send(name, content);
        }
    }

    /// <summary>How long something takes that lasts so many seconds in life.</summary>
    public TimeSpan Span(double seconds) => TimeSpan.FromSeconds(seconds / backend.Settings.GamePace);

    /// <summary>Does the work in so many seconds, unless it is cancelled.</summary>
    public GameAlarm After(double seconds, Action work)
    {
        var alarm = new GameAlarm(Now + Span(seconds), work);
        alarms.Add(alarm);
        return alarm;
    }

    /// <summary>Changes what is stored while the game goes on, and then hands the result to it. One change follows the other.</summary>
    public void Ask<T>(Func<IChange, T> work, Action<T>? then = null) => asked = asked.ContinueWith(
        _ =>
        {
            if (hasEnded)
                return;

            try
            {
                T? result = default;
                Change.Run(backend, change => result = work(change));
                lock (gate)
                    then?.Invoke(result!);
            }
            catch (Exception e)
            {
                backend.Faults.Report($"The game {Type}", e);
            }
        },
        TaskScheduler.Default);

    /// <summary>Ends when nothing is stored any more.</summary>
    public Task End()
    {
        lock (gate)
        {
            hasEnded = true;
            return asked;
        }
    }

    /// <summary>For a game that is over while nobody is there to see the next one.</summary>
    public void ForgetThoseWhoLeft() => reservations.Clear();

    public bool TryReserve(string profileId)
    {
        lock (gate)
            return !isClosed && reservations.TryTake(profileId, People.Select(player => player.ProfileId), Now);
    }

    public bool Has(string profileId)
    {
        lock (gate)
            return People.Any(player => player.ProfileId == profileId);
    }

    /// <summary>Whether the player has a place here, be it that he has just lost his line.</summary>
    public bool Expects(string profileId)
    {
        lock (gate)
            return People.Any(player => player.ProfileId == profileId) || reservations.Has(profileId, Now);
    }

    /// <summary>The same for any of several players.</summary>
    public bool ExpectsAny(IReadOnlySet<string> profileIds) => profileIds.Count > 0 && profileIds.Any(Expects);

    /// <summary>True for good once nobody is here and nobody is expected.</summary>
    public bool TryClose()
    {
        lock (gate)
            return isClosed = isClosed || (!People.Any() && !reservations.Any(Now));
    }

    /// <summary>Lets the player in who has a reservation. An older connection of his ends, and a resident makes room.</summary>
    public GamePlayer? Join(string profileId, JObject profile, IGameLine line)
    {
        lock (gate)
        {
            if (!reservations.Redeem(profileId, Now))
                return null;

            if (People.FirstOrDefault(other => other.ProfileId == profileId) is { } older)
            {
                older.SendAway();
                Remove(older);
            }

            if (players.Count >= Places)
                Remove(players.Last(player => player.Resident is not null));

            var player = new GamePlayer(++lastSessionId, profileId, profile, line, Now);
            var answer = player.Describe();
            answer["success"] = true;
            answer["errorReason"] = (int)RoomJoinRefusal.None;
            answer["roomId"] = Id;
            answer["otherUsers"] = new JArray(players.Select(other => other.Describe()));
            player.Send(RoomMessage.Joined, answer);
            Seat(player);
            return player;
        }
    }

    /// <summary>
    /// His place is kept for a while, unless he was the last to go and wanted to: whoever came next would be far behind residents
    /// who had played on alone.
    /// </summary>
    public void Leave(GamePlayer player, bool isOnPurpose)
    {
        lock (gate)
        {
            if (players.Contains(player) && !(isOnPurpose && People.Count() == 1))
                reservations.Keep(player.ProfileId, Now);
            Remove(player);
            TryClose();
        }
    }

    public void Drop(string profileId)
    {
        lock (gate)
            People.FirstOrDefault(player => player.ProfileId == profileId)?.Drop();
    }

    /// <summary>For good: no place is kept for him.</summary>
    public void Expel(string profileId)
    {
        lock (gate)
        {
            reservations.Forget(profileId);
            if (People.FirstOrDefault(player => player.ProfileId == profileId) is not { } expelled)
                return;

            Remove(expelled);
            expelled.Drop();
        }
    }

    public void Hear(GamePlayer player, string name, JObject content)
    {
        lock (gate)
        {
            if (!players.Contains(player))
                return;

            player.Idleness?.End(Now);
            if (name == GameMessage.StillHere)
                return;

            try
            {
                game.Hear(player, name, content);
            }
            catch (MalformedMessage)
            {
                // Nobody else hears of it, which is all that matters.
            }
        }
    }

    public void Say(GamePlayer player, ChatLine line)
    {
        lock (gate)
        {
            if (!players.Contains(player))
                return;

            player.Idleness?.End(Now);
            player.Send(RoomMessage.OwnChatLine, line.Describe(player.SessionId, player.ProfileId, forAuthor: true));
            var content = line.Describe(player.SessionId, player.ProfileId, forAuthor: false);
            foreach (var other in players)
            {
                if (other != player && !line.Blockers.Contains(other.ProfileId))
                    other.Send(RoomMessage.ChatLine, content);
            }
        }
    }

    /// <summary>Called several times a second, and by tests that have moved the clock.</summary>
    public void LetTimePass()
    {
        lock (gate)
        {
            foreach (var due in alarms.Where(alarm => alarm.Due <= Now).OrderBy(alarm => alarm.Due).ToArray())
            {
                alarms.Remove(due);
                if (!due.IsCancelled)
                    due.Ring();
            }

            alarms.RemoveAll(alarm => alarm.IsCancelled);
            CallResidents();
            SendIdleAway();
        }
    }

    private void CallResidents()
    {
        if (nextResident is not null || players.Count >= Places || !game.IsOpenToResidents || !People.Any())
            return;

        var isFirst = !players.Exists(player => player.Resident is not null);
        nextResident = After(!isFirst ? BetweenResidents : hasFriendsToInvite ? ToInviteFriends : UntilFirstResident, () =>
        {
            nextResident = null;
            var free = guests.Where(guest => !players.Exists(player => player.ProfileId == guest.Resident.ProfileId)).ToList();
            if (People.Any() && players.Count < Places && game.IsOpenToResidents && free.Count > 0)
                Seat(new GamePlayer(++lastSessionId, game.Choose(free.FindAll(guest => !isElsewhere(guest.Resident.ProfileId)) is [_, ..] idle ? idle : free)));
        });
    }

    private void SendIdleAway()
    {
        foreach (var player in People.ToArray())
        {
            if (player.Idleness!.TryWarn(Now))
            {
                player.Send(RoomMessage.IdleWarning, new JObject());
            }
            else if (player.Idleness.IsOver(Now))
            {
                player.SendAway();
                Remove(player);
            }
        }
    }

    private void Seat(GamePlayer player)
    {
        SendToAll(RoomMessage.OtherJoined, player.Describe());
        players.Add(player);
        NoteResidents();
        game.Enter(player);
    }

    private void Remove(GamePlayer player)
    {
        if (!players.Remove(player))
            return;

        NoteResidents();
        SendToAll(RoomMessage.OtherLeft, player.Describe());
        game.Leave(player);
    }

    private void NoteResidents() => Residents = People.Any() ? [.. players.Where(player => player.Resident is not null).Select(player => player.ProfileId)] : [];
}
