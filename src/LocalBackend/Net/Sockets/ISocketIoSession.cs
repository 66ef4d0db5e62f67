using Newtonsoft.Json.Linq;

namespace LocalBackend.Net;

/// <summary>Handles the events of one connected client.</summary>
internal interface ISocketIoSession
{
    /// <summary>The player's profile id; null until the client has identified its player.</summary>
    string? ProfileId { get; }

    /// <param name="argument">The first argument of the event; null if there is none.</param>
    /// <returns>The acknowledgement that is sent if the client has asked for one.</returns>
    JToken? Receive(string name, JToken? argument);

    /// <summary>Called once after the connection has ended, no matter who ended it.</summary>
    void Closed();
}
