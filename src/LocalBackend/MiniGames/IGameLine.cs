using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>The connection from a game to a player's client.</summary>
internal interface IGameLine
{
    /// <inheritdoc cref="SocketIoSocket.Delay"/>
    TimeSpan Delay { get; }

    void Send(string name, JToken? content);

    void Close();

    /// <summary>Ends the connection at once, as a network failure would.</summary>
    void Break();
}
