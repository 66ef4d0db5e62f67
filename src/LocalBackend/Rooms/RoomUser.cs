using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>A player inside a room, with all that a newcomer must be told of him; the session id is also the id of the avatar.</summary>
internal sealed class RoomUser(int sessionId, string profileId, JObject profile, SocketIoSocket? socket, DateTimeOffset now)
{
    public int SessionId => sessionId;

    public string ProfileId => profileId;

    /// <summary>Residents have none.</summary>
    public SocketIoSocket? Socket => socket;

    public bool IsResident => socket is null;

    public bool IsVip => (bool)Profile["isVip"]!;

    /// <summary>See <see cref="RoomProfile"/>.</summary>
    public JObject Profile { get; set; } = profile;

    /// <summary>None until he has spawned it.</summary>
    public RoomAvatar? Avatar { get; set; }

    public RoomPet? Pet { get; set; }

    /// <summary>What is in his hand.</summary>
    public InventoryEntry? Held { get; set; }

    public CarriableEffect? Effect { get; set; }

    public Idleness Idleness { get; } = new(now, TimeSpan.FromMinutes(10));

    public Allowance Lines { get; } = new(burst: 8, perSecond: 1);

    /// <summary>For what covers a part of everybody's screen.</summary>
    public Allowance News { get; } = new(burst: 4, perSecond: 0.2);

    /// <param name="knownAs">The id by which the listener knows him, if it is another.</param>
    public JObject Describe(string? knownAs = null) => new() { ["sessionId"] = sessionId, ["profileId"] = knownAs ?? profileId, ["profileData"] = Profile };

    public void Send(string type, JToken? content) => socket?.Send(type, content);
}
