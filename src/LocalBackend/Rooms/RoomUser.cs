using LocalBackend.Account;
using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>A player or resident in a room, with everything that new players must be told. The session id is also the id of the avatar.</summary>
internal sealed class RoomUser(int sessionId, string profileId, JObject profile, SocketIoSocket? socket, DateTimeOffset now)
{
    public int SessionId => sessionId;

    public string ProfileId => profileId;

    /// <summary>The player's connection; null for a resident.</summary>
    public SocketIoSocket? Socket => socket;

    public bool IsResident => socket is null;

    public DateTimeOffset Entered => now;

    public bool IsVip => (bool)Profile["isVip"]!;

    /// <summary>Data for the other players; see <see cref="RoomProfile"/>.</summary>
    public JObject Profile { get; set; } = profile;

    /// <summary>The avatar; null until the client has asked for it to appear.</summary>
    public RoomAvatar? Avatar { get; set; }

    public RoomPet? Pet { get; set; }

    /// <summary>The thing in the player's hand; null if there is none.</summary>
    public InventoryEntry? Held { get; set; }

    public CarriableEffect? Effect { get; set; }

    public Idleness Idleness { get; } = new(now, TimeSpan.FromMinutes(10));

    public KnownResidents KnownResidents { get; init; } = KnownResidents.None;

    public JObject Describe() => new() { ["sessionId"] = sessionId, ["profileId"] = profileId, ["profileData"] = Profile };

    public void Send(string type, JToken? content) => socket?.Send(type, KnownResidents.Translate(content));
}
