using LocalBackend.Sockets;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>One running room with the players in it; all of its messages run one after the other.</summary>
internal sealed class Room(string id, string kind, JObject? parameters)
{
    public const int Capacity = 24;

    private readonly Lock _lock = new();
    private readonly List<RoomUser> _users = [];

    /// <summary>Slots that were handed out, by profile, until the player comes or the time is over.</summary>
    private readonly Dictionary<string, DateTimeOffset> _reservations = [];

    private int _lastSessionId;

    public string Id => id;

    /// <summary>Equal for rooms of which a player may get any.</summary>
    public string Kind => kind;

    /// <summary>What the room was asked for with; an invitation carries it to the friend.</summary>
    public JObject? Parameters => parameters;

    public bool TryReserve(string profileId, DateTimeOffset now, DateTimeOffset until)
    {
        lock (_lock)
        {
            ForgetOldReservations(now);
            var taken = _users.Select(user => user.ProfileId).Union(_reservations.Keys).Where(taker => taker != profileId).Count();
            if (taken >= Capacity)
                return false;

            _reservations[profileId] = until;
            return true;
        }
    }

    public bool IsUnused(DateTimeOffset now)
    {
        lock (_lock)
        {
            ForgetOldReservations(now);
            return _users.Count == 0 && _reservations.Count == 0;
        }
    }

    public bool Has(string profileId)
    {
        lock (_lock)
            return _users.Exists(user => user.ProfileId == profileId);
    }

    /// <summary>Lets the player in who has a reservation; an older connection of the same player is sent away.</summary>
    public RoomUser? Join(string profileId, JObject profile, SocketIoSocket socket, DateTimeOffset now)
    {
        lock (_lock)
        {
            ForgetOldReservations(now);
            if (!_reservations.Remove(profileId))
                return null;

            if (_users.Find(other => other.ProfileId == profileId) is { } older)
            {
                older.Send(RoomMessage.GoAway, new JObject());
                Remove(older);
            }

            var user = new RoomUser(++_lastSessionId, profileId, profile, socket);
            var answer = user.Describe();
            answer["success"] = true;
            answer["errorReason"] = (int)RoomJoinRefusal.None;
            answer["roomId"] = id;
            answer["otherUsers"] = new JArray(_users.Select(other => other.Describe()));
            user.Send(RoomMessage.Joined, answer);

            SendToOthers(user, RoomMessage.OtherJoined, user.Describe());
            _users.Add(user);
            return user;
        }
    }

    public void Leave(RoomUser user)
    {
        lock (_lock)
            Remove(user);
    }

    public void Receive(RoomUser user, string type, JToken? content)
    {
        lock (_lock)
        {
            if (_users.Contains(user))
                RoomMessages.Handle(this, user, type, content);
        }
    }

    public void SendToOthers(RoomUser user, string type, JToken? content)
    {
        foreach (var other in _users)
        {
            if (other != user)
                other.Send(type, content);
        }
    }

    public void Drop(string profileId)
    {
        lock (_lock)
            _users.Find(user => user.ProfileId == profileId)?.Socket.Abort();
    }

    private void Remove(RoomUser user)
    {
        if (_users.Remove(user))
            SendToOthers(user, RoomMessage.OtherLeft, user.Describe());
    }

    private void ForgetOldReservations(DateTimeOffset now)
    {
        foreach (var (profileId, until) in _reservations)
        {
            if (until <= now)
                _reservations.Remove(profileId);
        }
    }
}
