using Newtonsoft.Json.Linq;

namespace LocalBackend.MiniGames;

/// <summary>The connection from a game to a player's client.</summary>
internal interface IGameLine
{
    void Send(string name, JToken? content);

    void Close();

    /// <summary>Ends the connection at once, as a network failure would.</summary>
    void Break();
}
