using LocalBackend.Account;
using LocalBackend.Net;
using LocalBackend.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>Somebody with a place in a game, for as long as he stays.</summary>
internal sealed class GamePlayer
{
    private static readonly TimeSpan UntilWarning = TimeSpan.FromMinutes(4);

    private readonly IGameLine? line;

    public GamePlayer(int sessionId, string profileId, JObject profile, IGameLine line, DateTimeOffset now)
    {
        SessionId = sessionId;
        ProfileId = profileId;
        Profile = profile;
        this.line = line;
        Idleness = new Idleness(now, UntilWarning);
    }

    public GamePlayer(int sessionId, GameGuest guest)
    {
        SessionId = sessionId;
        ProfileId = guest.Resident.ProfileId;
        Profile = guest.Profile;
        Resident = guest.Resident;
    }

    public int SessionId { get; }

    public string ProfileId { get; }

    /// <inheritdoc cref="RoomUser.Profile"/>
    public JObject Profile { get; set; }

    /// <summary>Null for a player at a keyboard.</summary>
    public Resident? Resident { get; }

    /// <summary>Null for residents, who never are.</summary>
    public Idleness? Idleness { get; }

    public Allowance Lines { get; } = new(burst: 8, perSecond: 1);

    public JObject Describe() => new() { ["sessionId"] = SessionId, ["profileId"] = ProfileId, ["profileData"] = Profile };

    /// <summary>Goes nowhere for residents.</summary>
    public void Send(string name, JToken? content = null) => line?.Send(name, content);

    /// <summary>Ends the connection when all that was sent has arrived.</summary>
    public void SendAway() => line?.Close();

    public void Drop() => line?.Break();
}
