using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Keeps track of who is online, tells followers about it, and sends news to players.</summary>
internal sealed class OnlinePlayers(string gameId)
{
    private const string Away = "Disconnected";

    /// <summary>Game that residents are shown in. It does not exist, so nobody can invite them.</summary>
    private const string InTown = "town";

    private readonly Lock gate = new();
    private readonly Dictionary<string, PresenceSession> sessions = [];

    /// <summary>Players who were sent away for doing nothing. Their game is still open, so news reach them, but nobody should wait for them.</summary>
    private readonly HashSet<string> away = [];

    /// <summary>Ids of the residents, who always count as online although they have no connection.</summary>
    private HashSet<string> residents = [];

    /// <summary>
    /// Marks a player as online. Returns false if the player is online in another run of the game. A renewed connection replaces the old one.
    /// </summary>
    public bool TryEnter(PresenceSession session, string profileId)
    {
        lock (gate)
        {
            if (sessions.TryGetValue(profileId, out var other) && other != session)
            {
                if (other.RunId != session.RunId)
                    return false;

                other.Disconnect();
            }

            Enter(session, profileId);
            return true;
        }
    }

    /// <summary>
    /// Marks a player as online and tells an older client to leave. That client closes its connection itself, so that it does not reconnect.
    /// </summary>
    public void TakeOver(PresenceSession session, string profileId)
    {
        lock (gate)
        {
            if (sessions.TryGetValue(profileId, out var other) && other != session)
                other.Send(PresenceMessage.GoAway, new JObject { ["reason"] = (int)PresenceRefusal.LoggedInElsewhere, ["reconnect"] = false });

            Enter(session, profileId);
        }
    }

    public void Leave(PresenceSession session, string profileId)
    {
        lock (gate)
        {
            if (!sessions.TryGetValue(profileId, out var online) || online != session)
                return;

            sessions.Remove(profileId);
            SendRosters(profileId);
        }
    }

    public void SetAway(string profileId, bool isAway)
    {
        lock (gate)
        {
            if (isAway ? away.Add(profileId) : away.Remove(profileId))
                SendRosters(profileId);
        }
    }

    public void Settle(IEnumerable<string> profileIds)
    {
        lock (gate)
            residents = [.. profileIds];
    }

    public void Follow(PresenceSession session, string profileId)
    {
        lock (gate)
        {
            session.Followed.Add(profileId);
            session.Send(PresenceMessage.PlayerStatus, StatusOf(profileId));
        }
    }

    public void Follow(PresenceSession session, IReadOnlyCollection<string> profileIds)
    {
        lock (gate)
        {
            session.Followed.UnionWith(profileIds);
            SendRoster(session);
        }
    }

    public void Unfollow(PresenceSession session, string profileId)
    {
        lock (gate)
            session.Followed.Remove(profileId);
    }

    public void Part(string one, string other)
    {
        lock (gate)
        {
            sessions.GetValueOrDefault(one)?.Followed.Remove(other);
            sessions.GetValueOrDefault(other)?.Followed.Remove(one);
        }
    }

    public bool IsOnline(string profileId)
    {
        lock (gate)
            return sessions.ContainsKey(profileId);
    }

    public bool IsThere(string profileId)
    {
        lock (gate)
            return sessions.ContainsKey(profileId) && !away.Contains(profileId);
    }

    /// <summary>
    /// Sends news to a player who is online. Otherwise nothing happens, because clients read the present state when the player signs in.
    /// </summary>
    public void Notify(string profileId, string eventName, JObject payload)
    {
        var content = new JObject(payload)
        {
            ["gameId"] = gameId,
            ["targetProfileIds"] = new JArray(profileId),
            ["eventName"] = eventName,
            ["eventVersion"] = "1",
        };

        lock (gate)
            sessions.GetValueOrDefault(profileId)?.Notify(eventName, content);
    }

    public void Drop(string profileId)
    {
        lock (gate)
            sessions.GetValueOrDefault(profileId)?.Break();
    }

    public void Expel(string profileId)
    {
        lock (gate)
            sessions.GetValueOrDefault(profileId)?.Disconnect();
    }

    private void Enter(PresenceSession session, string profileId)
    {
        sessions[profileId] = session;
        foreach (var follower in FollowersOf(profileId))
            follower.Send(PresenceMessage.PlayerStatus, StatusOf(profileId));
    }

    private IEnumerable<PresenceSession> FollowersOf(string profileId) =>
        sessions.Values.Where(session => session.Followed.Contains(profileId));

    /// <summary>Clients conclude from a missing name that a player has left, so his followers always get the complete list.</summary>
    private void SendRosters(string profileId)
    {
        foreach (var follower in FollowersOf(profileId))
            SendRoster(follower);
    }

    private void SendRoster(PresenceSession session) =>
        session.Send(PresenceMessage.Roster, new JArray(session.Followed.Select(StatusOf).Where(status => (string?)status["status"] != Away)));

    private JObject StatusOf(string profileId) => new()
    {
        ["profileId"] = profileId,
        ["status"] = away.Contains(profileId) ? Away : sessions.GetValueOrDefault(profileId)?.GameId ?? (residents.Contains(profileId) ? InTown : Away),
    };
}
