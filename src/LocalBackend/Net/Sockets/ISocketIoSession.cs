using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Handles the events of one connected client.</summary>
internal interface ISocketIoSession
{
    /// <summary>Whether the client has identified its player. It is also true if the server does not ask for that.</summary>
    bool IsSignedIn => true;

    /// <param name="argument">The first argument of the event; null if there is none.</param>
    /// <returns>The acknowledgement that is sent if the client has asked for one.</returns>
    JToken? Receive(string name, JToken? argument);

    /// <summary>Called once after the connection has ended, no matter who ended it.</summary>
    void Closed();
}
