/*
 * Wraps a payload and its event name in the message envelope and hands it straight to the shared
 * PresenceConnection, so that presence tests need no socket.
 */
using Newtonsoft.Json.Linq;
using Zephra.Net;

namespace Zephra.Tests.Net;

internal static class PresenceNews
{
    /// <summary>Lets a notification arrive as the service sends it.</summary>
    public static void Receive(string eventName, string json, int messageType = 100)
    {
        var content = JObject.Parse(json);
        content["eventName"] = eventName;
        var envelope = new JObject { ["messageType"] = messageType, ["messageContent"] = content };
        PresenceConnection.Instance.OnPackageReceived(new SocketPacket("message", new JArray("message", envelope).ToString()));
    }
}
