using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Presence and rooms send every message as the one event "message" that names the real type inside.</summary>
internal static class Envelope
{
    public static void Send(this SocketIoSocket socket, string type, JToken? content) =>
        socket.Emit("message", new JObject { ["messageType"] = type, ["messageContent"] = content });
}
