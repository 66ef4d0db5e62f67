using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>One running room with the players in it; all of its messages run one after the other.</summary>
internal sealed class Room(string id, string kind, JObject? parameters)
{
    public const int Capacity = 24;

    private readonly Lock gate = new();
    private readonly List<RoomUser> users = [];

    /// <summary>Slots that were handed out, by profile, until the player comes or the time is over.</summary>
    private readonly Dictionary<string, DateTimeOffset> reservations = [];

    private int lastSessionId;

    public string Id => id;

    /// <summary>Equal for rooms of which a player may get any.</summary>
    public string Kind => kind;

    /// <summary>What the room was asked for with; an invitation carries it to the friend.</summary>
    public JObject? Parameters => parameters;

    public bool TryReserve(string profileId, DateTimeOffset now, DateTimeOffset until)
    {
        lock (gate)
        {
            ForgetOldReservations(now);
            var taken = users.Select(user => user.ProfileId).Union(reservations.Keys).Where(taker => taker != profileId).Count();
            if (taken >= Capacity)
                return false;

            reservations[profileId] = until;
            return true;
        }
    }

    public bool IsUnused(DateTimeOffset now)
    {
        lock (gate)
        {
            ForgetOldReservations(now);
            return users.Count == 0 && reservations.Count == 0;
        }
    }

    public bool Has(string profileId)
    {
        lock (gate)
            return users.Exists(user => user.ProfileId == profileId);
    }

    /// <summary>Lets the player in who has a reservation; an older connection of the same player is sent away.</summary>
    public RoomUser? Join(string profileId, JObject profile, SocketIoSocket socket, DateTimeOffset now)
    {
        lock (gate)
        {
            ForgetOldReservations(now);
            if (!reservations.Remove(profileId))
                return null;

            if (users.Find(other => other.ProfileId == profileId) is { } older)
            {
                older.Send(RoomMessage.GoAway, new JObject());
                Remove(older);
            }

            var user = new RoomUser(++lastSessionId, profileId, profile, socket);
            var answer = user.Describe();
            answer["success"] = true;
            answer["errorReason"] = (int)RoomJoinRefusal.None;
            answer["roomId"] = id;
            answer["otherUsers"] = new JArray(users.Select(other => other.Describe()));
            user.Send(RoomMessage.Joined, answer);

            SendToOthers(user, RoomMessage.OtherJoined, user.Describe());
            users.Add(user);
            return user;
        }
    }

    public void Leave(RoomUser user)
    {
        lock (gate)
            Remove(user);
    }

    public void Receive(RoomUser user, string type, JToken? content)
    {
        lock (gate)
        {
            if (users.Contains(user))
                RoomMessages.Handle(this, user, type, content);
        }
    }

    public void SendToOthers(RoomUser user, string type, JToken? content)
    {
        foreach (var other in users)
        {
            if (other != user)
                other.Send(type, content);
        }
    }

    public void Drop(string profileId)
    {
        lock (gate)
            users.Find(user => user.ProfileId == profileId)?.Socket.Abort();
    }

    private void Remove(RoomUser user)
    {
        if (users.Remove(user))
            SendToOthers(user, RoomMessage.OtherLeft, user.Describe());
    }

    private void ForgetOldReservations(DateTimeOffset now)
    {
        foreach (var (profileId, until) in reservations)
        {
            if (until <= now)
                reservations.Remove(profileId);
        }
    }
}
