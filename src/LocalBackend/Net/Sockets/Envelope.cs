using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Sends messages of presence and rooms. All of them are events named "message", which contain the real name and the content.</summary>
internal static class Envelope
{
    public static void Send(this SocketIoSocket socket, string type, JToken? content) =>
        socket.Emit("message", new JObject { ["messageType"] = type, ["messageContent"] = content });
}
