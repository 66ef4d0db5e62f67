using LocalBackend.Account;
using LocalBackend.Rooms;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>Somebody who has a place in a game: a player or a resident.</summary>
internal sealed class GamePlayer
{
    private static readonly TimeSpan UntilWarning = TimeSpan.FromMinutes(4);
    private static readonly TimeSpan LongestDelay = TimeSpan.FromSeconds(4);

    private readonly IGameLine? line;

    public GamePlayer(int sessionId, string profileId, JObject profile, KnownResidents residents, IGameLine line, DateTimeOffset now)
    {
        SessionId = sessionId;
        ProfileId = profileId;
        Profile = profile;
        KnownResidents = residents;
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

    /// <summary>The resident who takes part; null for a real player.</summary>
    public Resident? Resident { get; }

    public KnownResidents KnownResidents { get; } = KnownResidents.None;

    /// <summary>Finds out whether a player has stopped playing; null for residents.</summary>
    public Idleness? Idleness { get; }

    /// <summary>
    /// How much later than he acts his answer to a message can arrive. It is limited, since a forged client could take its time and think meanwhile.
    /// </summary>
    public TimeSpan Delay => new(Math.Min(line?.Delay.Ticks ?? 0, LongestDelay.Ticks));

    /// <summary>Whether the player has left without his wish.</summary>
    public bool HasLostLine { get; set; }

    public JObject Describe() => new() { ["sessionId"] = SessionId, ["profileId"] = ProfileId, ["profileData"] = Profile };

    /// <summary>Sends a message to the player's client. Residents have none, so nothing happens.</summary>
    public void Send(string name, JToken? content = null) => line?.Send(name, KnownResidents.Translate(content));

    /// <summary>Closes the connection once everything has been sent.</summary>
    public void SendAway() => line?.Close();

    public void Drop() => line?.Break();
}
