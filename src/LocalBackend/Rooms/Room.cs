using LocalBackend.Account;
using LocalBackend.Net;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>An open room with its players. Only one message is handled at a time.</summary>
internal sealed class Room(string id, RoomPlace place, Company company, Backend backend)
{
    public const int Capacity = 24;

    private static readonly TimeSpan Tick = TimeSpan.FromMilliseconds(200);
    private static readonly TimeSpan LongestAbsence = TimeSpan.FromHours(1);

    private readonly Lock gate = new();
    private readonly List<RoomUser> users = [.. company.Members];
    private readonly Reservations reservations = new(Capacity, backend.AwaitedPlaces);
    private readonly Dictionary<string, DateTimeOffset> departures = [];

    private int lastSessionId = company.Members.Count;

    /// <summary>Calls the room regularly; null while no player is in it.</summary>
    private Timer? timer;

    public string Id => id;

    /// <summary>What the room shows. Rooms with equal places are interchangeable for players.</summary>
    public RoomPlace Place => place;

    /// <summary>Everybody in the room, including residents. Only code that has the room to itself may use this list.</summary>
    public IReadOnlyList<RoomUser> Users => users;

    /// <summary>By which the room finds out who does nothing. See <see cref="BackendSettings.GameDelay"/>.</summary>
    public DateTimeOffset TimeOfPlayers => backend.Clock.Now - backend.Settings.GameDelay();

    private IEnumerable<RoomUser> Players => users.Where(user => !user.IsResident);

    public bool TryReserve(string profileId, DateTimeOffset now)
    {
        lock (gate)
            return reservations.TryTake(profileId, Players.Select(user => user.ProfileId), now);
    }

    /// <summary>Time at which a player has left the room, if that was in the last hour; otherwise the earliest possible time.</summary>
    public DateTimeOffset LeftBy(string profileId)
    {
        lock (gate)
            return departures.GetValueOrDefault(profileId);
    }

    /// <inheritdoc cref="Reservations.TryClose"/>
    public bool TryClose(DateTimeOffset now)
    {
        lock (gate)
            return reservations.TryClose(!Players.Any(), now);
    }

    public bool Has(string profileId)
    {
        lock (gate)
            return users.Exists(user => user.ProfileId == profileId);
    }

    /// <summary>Whether this player or resident is in the room and a real player can see that.</summary>
    public bool Shows(string profileId)
    {
        lock (gate)
            return Players.Any() && users.Exists(user => user.ProfileId == profileId);
    }

    public bool Has(RoomUser user)
    {
        lock (gate)
            return users.Contains(user);
    }

    /// <summary>Lets a player in who has a reservation. An older connection of the same player ends.</summary>
    /// <param name="profileId">The player.</param>
    /// <param name="profile">Data for the other players; see <see cref="RoomProfile"/>.</param>
    /// <param name="residents">The residents as this player knows them.</param>
    /// <param name="socket">The player's connection.</param>
    /// <param name="now">The present time.</param>
    public RoomUser? Join(string profileId, JObject profile, KnownResidents residents, SocketIoSocket socket, DateTimeOffset now)
    {
        lock (gate)
        {
            if (!reservations.Redeem(profileId, Players.Select(user => user.ProfileId), now))
                return null;

            if (users.Find(other => other.ProfileId == profileId) is { } older)
                SendAway(older);

            var user = new RoomUser(++lastSessionId, profileId, profile, socket, now) { KnownResidents = residents };
            var answer = user.Describe();
            answer["success"] = true;
            answer["errorReason"] = (int)RoomJoinRefusal.None;
            answer["roomId"] = id;
            answer["otherUsers"] = new JArray(users.Select(other => other.Describe()));
            user.Send(RoomMessage.Joined, answer);

            SendToOthers(user, RoomMessage.OtherJoined, user.Describe());
            users.Add(user);
            if (Players.Count() > Company.MostPlayers)
                users.FindAll(other => other.IsResident).ForEach(Remove);
            timer ??= new Timer(_ => LetTimePass(), null, Tick, Tick);
            backend.Notifications.SetAway(profileId, false);
            return user;
        }
    }

    public void Leave(RoomUser user)
    {
        lock (gate)
            Remove(user);
    }

    /// <summary>Removes a player without a word to his client.</summary>
    public void Leave(string profileId)
    {
        lock (gate)
            users.FindAll(user => user.ProfileId == profileId).ForEach(Remove);
    }

    /// <summary>Runs an action that has the room to itself. Nothing happens if the user has left in the meantime.</summary>
    public void Run(RoomUser user, Action work)
    {
        lock (gate)
        {
            if (users.Contains(user))
                work();
        }
    }

    /// <summary>Passes what a player says on to the residents, who may react.</summary>
    public void Hear(RoomUser user, string line, DateTimeOffset now) => company.Hear(this, user, line, now);

    /// <summary>Passes a player's emote on to the residents, who may react.</summary>
    public void See(RoomUser user, string? emote, DateTimeOffset now) => company.See(this, user, emote, now);

    public void SendToOthers(RoomUser user, string type, JToken? content, List<string>? exceptProfiles = null)
    {
        foreach (var other in users)
        {
            if (other != user && exceptProfiles?.Contains(other.ProfileId) != true)
                other.Send(type, content);
        }
    }

    public void SendToAll(string type, JToken? content) => users.ForEach(user => user.Send(type, content));

    /// <summary>Shows a greeting if the sender or the receiver is here. A player who is not here has the session id 0.</summary>
    public void ShowGreeting(string senderId, string receiverId, string type)
    {
        lock (gate)
        {
            var sender = users.Find(user => user.ProfileId == senderId);
            var receiver = users.Find(user => (sender?.KnownResidents.IdOf(user.ProfileId) ?? user.ProfileId) == receiverId);
            if (sender is not null || receiver is not null)
                SendToAll(RoomMessage.Greeting, new JObject { ["senderSessionId"] = sender?.SessionId ?? 0, ["receiverSessionId"] = receiver?.SessionId ?? 0, ["type"] = type });
        }
    }

    /// <summary>Changes the data that new players get about a player. Those who are already in the room must be told separately.</summary>
    /// <returns>The other players in the room; empty if the player is not here.</returns>
    public IReadOnlyList<string> Describe(string profileId, JObject profile)
    {
        lock (gate)
        {
            if (users.Find(user => user.ProfileId == profileId) is not { } changed)
                return [];

            changed.Profile = profile;
            return [.. Players.Where(other => other != changed).Select(other => other.ProfileId)];
        }
    }

    public void Drop(string profileId)
    {
        lock (gate)
            users.Find(user => user.ProfileId == profileId)?.Socket?.Abort();
    }

    /// <summary>Removes a player and gives up the place that may be kept for the player.</summary>
    public void Expel(string profileId)
    {
        lock (gate)
            reservations.Forget(profileId);
        Drop(profileId);
    }

    private void LetTimePass()
    {
        lock (gate)
        {
            var now = backend.Clock.Now;
            company.Stroll(this, now);
            foreach (var user in Players.ToArray())
            {
                RoomCarriables.EndEffectIfOver(this, user, now);
                if (MayStay(user, now))
                    continue;

                if (user.Idleness.TryWarn(TimeOfPlayers))
                {
                    user.Send(RoomMessage.IdleWarning, new JObject());
                }
                else if (user.Idleness.IsOver(TimeOfPlayers))
                {
                    SendAway(user);
                    backend.Notifications.SetAway(user.ProfileId, true);
                }
            }
        }
    }

    /// <summary>
    /// Whether an idle player may stay. Nobody needs the place of who plays alone, but a new season begins only on the way into a room.
    /// </summary>
    private bool MayStay(RoomUser user, DateTimeOffset now) =>
        !backend.Settings.IsForGroup && (!backend.Settings.HasSeason || Period.Month(user.Entered) == Period.Month(now));

    private void SendAway(RoomUser user)
    {
        user.Send(RoomMessage.GoAway, new JObject());
        user.Socket?.Disconnect();
        Remove(user);
    }

    private void Remove(RoomUser user)
    {
        if (!users.Remove(user))
            return;

        if (!user.IsResident)
            RememberDeparture(user.ProfileId, backend.Clock.Now);
        if (user.Pet is not null)
            SendToAll(RoomMessage.RemovePet, new JObject { ["sessionId"] = user.SessionId });
        SendToAll(RoomMessage.OtherLeft, user.Describe());
        if (!Players.Any())
        {
            timer?.Dispose();
            timer = null;
        }
    }

    private void RememberDeparture(string profileId, DateTimeOffset now)
    {
        foreach (var old in departures.Where(departure => departure.Value < now - LongestAbsence).Select(departure => departure.Key).ToList())
            departures.Remove(old);
        departures[profileId] = now;
    }
}
