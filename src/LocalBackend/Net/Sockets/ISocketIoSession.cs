using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>What a server does with one connected client.</summary>
internal interface ISocketIoSession
{
    /// <summary>Whether the client has said who he is, where that is asked.</summary>
    bool IsSignedIn => true;

    /// <param name="argument">The first argument of the event, or none.</param>
    /// <returns>What the client gets as acknowledgement when it asked for one.</returns>
    JToken? Receive(string name, JToken? argument);

    /// <summary>Called once, whoever ended the connection.</summary>
    void Closed();
}
