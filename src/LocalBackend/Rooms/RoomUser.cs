using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rooms;

/// <summary>A player inside a room; the session id is also the id of the avatar.</summary>
internal sealed record RoomUser(int SessionId, string ProfileId, JObject Profile, SocketIoSocket Socket)
{
    public JObject Describe() => new() { ["sessionId"] = SessionId, ["profileId"] = ProfileId, ["profileData"] = Profile };

    public void Send(string type, JToken? content) => Socket.Send(type, content);
}
