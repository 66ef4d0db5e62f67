using LocalBackend.Account;
using LocalBackend.Net;
using LocalBackend.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>A room with one game and its players. Only one action runs at a time. Residents take places that stay free.</summary>
internal sealed class GameRoom
{
    public const int Places = 4;

    /// <summary>
    /// Seconds until a resident takes a free place: the first one, the first one if a player has friends to invite, and each further one.
    /// </summary>
    private const double UntilFirstResident = 3;
    private const double ToInviteFriends = 10;
    private const double BetweenResidents = 1;

    private readonly Lock gate = new();
    private readonly Backend backend;
    private readonly IReadOnlyList<GameGuest> guests;
    private readonly Predicate<string> isElsewhere;
    private readonly IReadOnlyList<string> friends;
    private readonly List<GamePlayer> players = [];
    private readonly List<GameAlarm> alarms = [];
    private readonly Reservations reservations;
    private readonly MiniGame game;

    private GameAlarm? nextResident;
    private Task asked = Task.CompletedTask;
    private int lastSessionId;
    private bool hasEnded;

    /// <summary>How much earlier than planned a game that everybody has left has come to its end.</summary>
    private TimeSpan saved;

    public GameRoom(string id, GameKind kind, IReadOnlyList<GameGuest> guests, Backend backend, Predicate<string> isElsewhere, IReadOnlyList<string> friends)
    {
        Id = id;
        Type = kind.Type;
        this.guests = guests;
        this.backend = backend;
        reservations = new Reservations(Places, backend.AwaitedPlaces);
        (this.isElsewhere, this.friends) = (isElsewhere, friends);
        game = kind.Open(this);
    }

    public string Id { get; }

    public string Type { get; }

    /// <summary>Everybody in the game, including residents, in the order of arrival. Only the rules of the game may use this list.</summary>
    public IReadOnlyList<GamePlayer> Players => players;

    public IEnumerable<GamePlayer> People => players.Where(player => player.Resident is null);

    /// <summary>Ids of the residents who play here with real players. Other rooms may read this list at any time.</summary>
    public IReadOnlyList<string> Residents { get; private set; } = [];

    public Random Random { get; } = new();

    public DateTimeOffset Now => backend.Clock.Now - backend.Settings.GameDelay() + saved;

    private bool HasFriendsToInvite => friends.Any(friend => !Has(friend) && backend.Notifications.IsThere(friend));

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

    /// <summary>Converts seconds of normal play into the time that they take at this backend's pace.</summary>
    public TimeSpan Span(double seconds) => TimeSpan.FromSeconds(seconds / backend.Settings.GamePace);

    /// <summary>Plans an action for a later time, in seconds of normal play. The returned alarm can cancel it.</summary>
    public GameAlarm After(double seconds, Action work)
    {
        var alarm = new GameAlarm(Now + Span(seconds), work);
        alarms.Add(alarm);
        return alarm;
    }

    /// <inheritdoc cref="Ask{T}"/>
    public void Ask(Action<IChange> work) => Ask(change =>
    {
        work(change);
        return true;
    });

    /// <summary>
    /// Runs a database transaction while the game goes on, and then passes the result to the game. Transactions run one after the other.
    /// </summary>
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

    /// <summary>Ends the game. The task is complete when its last transaction has finished.</summary>
    public Task End()
    {
        lock (gate)
        {
            hasEnded = true;
            return asked;
        }
    }

    /// <summary>Gives up the places kept for players who have left. Used when a game ends and no player is there for the next one.</summary>
    public void ForgetThoseWhoLeft() => reservations.Clear();

    public bool TryReserve(string profileId)
    {
        lock (gate)
            return reservations.TryTake(profileId, People.Select(player => player.ProfileId), Now);
    }

    public bool Has(string profileId)
    {
        lock (gate)
            return People.Any(player => player.ProfileId == profileId);
    }

    /// <summary>Whether the player has a place here. Somebody who has just lost the connection still has one.</summary>
    public bool Expects(string profileId)
    {
        lock (gate)
            return People.Any(player => player.ProfileId == profileId) || reservations.Has(profileId, Now);
    }

    /// <summary>Whether any of these players has a place here.</summary>
    public bool ExpectsAny(IReadOnlySet<string> profileIds) => profileIds.Count > 0 && profileIds.Any(Expects);

    /// <inheritdoc cref="Reservations.TryClose"/>
    public bool TryClose()
    {
        lock (gate)
        {
            if (!reservations.TryClose(!People.Any(), Now))
                return false;

            RewardThoseWhoLeft();
            return true;
        }
    }

    /// <summary>
    /// Lets a player in who has a reservation. The player's older connection ends, and a resident leaves if there is no free place or if the player has
    /// blocked him.
    /// </summary>
    public GamePlayer? Join(string profileId, JObject profile, KnownResidents residents, IGameLine line)
    {
        lock (gate)
        {
            if (!reservations.Redeem(profileId, People.Select(player => player.ProfileId), Now))
                return null;

            if (People.FirstOrDefault(other => other.ProfileId == profileId) is { } older)
            {
                older.SendAway();
                Remove(older);
            }

            players.FindAll(other => other.Resident is not null && residents.HasBlocked(other.ProfileId)).ForEach(Remove);
            if (players.Count >= Places)
                Remove(players.Last(player => player.Resident is not null));

            var player = new GamePlayer(++lastSessionId, profileId, profile, residents, line, Now);
            var answer = player.Describe();
            answer["success"] = true;
            answer["errorReason"] = (int)RoomJoinRefusal.None;
            answer["roomId"] = Id;
            answer["otherUsers"] = new JArray(players.Select(other => other.Describe()));
            player.Send(RoomMessage.Joined, answer);
            Seat(player);
            backend.Notifications.SetAway(profileId, false);
            return player;
        }
    }

    /// <summary>
    /// Removes a player. The place is kept for a while. When the last player leaves on purpose, only those who have lost the line still have theirs:
    /// residents would play on alone, and somebody who took a place later would be far behind them.
    /// </summary>
    public void Leave(GamePlayer player, bool isOnPurpose)
    {
        lock (gate)
        {
            if (players.Contains(player))
                reservations.Keep(player.ProfileId, Now, isOnPurpose);
            player.HasLostLine = !isOnPurpose;
            Remove(player);
            if (isOnPurpose && !People.Any())
                reservations.ForgetThoseWhoLeftOnPurpose();
            TryClose();
        }
    }

    public void Drop(string profileId)
    {
        lock (gate)
            People.FirstOrDefault(player => player.ProfileId == profileId)?.Drop();
    }

    /// <summary>Removes a player for good. The place is not kept.</summary>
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

    /// <summary>
    /// Parts a player and somebody whom he has just blocked. If both are here, the blocked one leaves, but only once a day, whoever blocks him; after that
    /// the other one does. Otherwise his games could all be spoiled. Whoever is not here yet gives up his place instead. A blocked resident leaves and is
    /// not called again while the player is here.
    /// </summary>
    public void Separate(string blocker, string blocked)
    {
        lock (gate)
        {
            if (Expects(blocker) && Expects(blocked))
                Expel(Has(blocker) && (!Has(blocked) || backend.Allowances.TryTake(blocked, Deed.SendOutOfGame)) ? blocked : blocker);
            if (People.FirstOrDefault(player => player.ProfileId == blocker)?.KnownResidents is not { } residents)
                return;

            residents.Block(blocked);
            players.FindAll(player => player.Resident is not null && residents.HasBlocked(player.ProfileId)).ForEach(Remove);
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
                // The message is malformed and is ignored, so it cannot disturb the other players.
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

    /// <summary>Runs all actions that are due. It is called several times a second, and by tests that have moved the clock.</summary>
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

    /// <summary>Lets all happen at once that would have happened until the game has rewarded everybody, because nobody is there to see it.</summary>
    private void RewardThoseWhoLeft()
    {
        while (game.OwesSomebody && alarms.Where(alarm => !alarm.IsCancelled).MinBy(alarm => alarm.Due) is { } next)
        {
            saved += next.Due - Now;
            alarms.Remove(next);
            next.Ring();
        }
    }

    private void CallResidents()
    {
        if (nextResident is not null || players.Count >= Places || !game.IsOpenToResidents || !People.Any())
            return;

        var isFirst = !players.Exists(player => player.Resident is not null);
        nextResident = After(!isFirst ? BetweenResidents : HasFriendsToInvite ? ToInviteFriends : UntilFirstResident, () =>
        {
            nextResident = null;
            var free = guests.Where(guest => !players.Exists(player => player.ProfileId == guest.Resident.ProfileId || player.KnownResidents.HasBlocked(guest.Resident.ProfileId))).ToList();
            if (People.Any() && players.Count < Places && game.IsOpenToResidents && free.Count > 0)
                Seat(new GamePlayer(++lastSessionId, game.Choose(free.FindAll(guest => !isElsewhere(guest.Resident.ProfileId)) is [_, ..] idle ? idle : free)));
        });
    }

    private void EndWaitForFriends()
    {
        nextResident?.Cancel();
        nextResident = null;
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
                backend.Notifications.SetAway(player.ProfileId, true);
            }
        }
    }

    private void Seat(GamePlayer player)
    {
        SendToAll(RoomMessage.OtherJoined, player.Describe());
        players.Add(player);
        NoteResidents();
        if (friends.Contains(player.ProfileId) && !HasFriendsToInvite)
            EndWaitForFriends();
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
